/** Gives an item listeners that tell a long press from a tap, with a finger or a mouse. */
export function longPress<Item>(onHold: (item: Item) => void, onTap: (item: Item) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isHeld = false
  const release = () => clearTimeout(timer)

  return (item: Item) => {
    function hold() {
      if (!isHeld) onHold(item)
      isHeld = true
    }

    return {
      pointerdown() {
        isHeld = false
        timer = setTimeout(hold, 500)
      },
      pointermove: ({ movementX, movementY }: PointerEvent) => Math.hypot(movementX, movementY) > 3 && release(),
      pointerup: release,
      pointercancel: release,
      contextmenu(event: Event) {
        event.preventDefault()
        release()
        hold()
      },
      /** Lifting the finger is no tap on the menu that has opened below it. */
      touchend: (event: TouchEvent) => isHeld && event.preventDefault(),
      /** Nor is the click that ends a hold; one by the keyboard has no detail. */
      click: ({ detail }: MouseEvent) => (isHeld && detail) || onTap(item),
    }
  }
}
