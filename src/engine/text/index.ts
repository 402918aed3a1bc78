export type { TextOverflow } from "./layoutText";
export { escapeMarkup, parseMarkup, stripMarkup, type TextRun } from "./markup";
export { type TextAlign, TextField, type VerticalAlign } from "./TextField";
export { TextInput } from "./TextInput";
