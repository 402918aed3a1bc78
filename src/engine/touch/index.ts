export { PointerTouch, type TouchType } from "./PointerTouch";
export { TouchInput } from "./TouchInput";
