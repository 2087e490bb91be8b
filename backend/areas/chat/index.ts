export { chat as default } from '../../chat/area'
