export * from "./builders";
export type { Props } from "./Props";
export { type NoParts, type PartsOf, type Skin, type SkinInstance, skin } from "./skin";
export { type Alteration, alter, type States } from "./states";
export { Timeline, timeline, track } from "./Timeline";
