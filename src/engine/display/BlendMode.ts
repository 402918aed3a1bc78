/** How an object's colours combine with what lies below it. */
export type BlendMode = "normal" | "add" | "multiply" | "screen" | "erase";
