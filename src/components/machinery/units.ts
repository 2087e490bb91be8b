/** Of the area to be worked, by their codes. */
export const units = ['平方米', '公顷', '亩']
