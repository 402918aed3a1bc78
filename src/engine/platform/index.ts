export { downloadText } from "./downloadText";
export { keepScreenAwake } from "./keepScreenAwake";
