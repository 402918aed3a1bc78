export * from "./display";
export * from "./events";
export * from "./render";
export * from "./text";
export * from "./time";
export * from "./touch";
export * from "./tween";
