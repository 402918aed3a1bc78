/**
 * Game-wide constants by name. A feature declares its own and gives their values in its content (`staticData`):
 *
 *     declare module "@/core/config/StaticData" { interface StaticValues { FIRSTCHARGE_CH: number } }
 */
export interface StaticValues extends CoreValues {}

const coreValues = {
  NEW_OBJECT: Object.freeze({}),
  /** The review build: no guides and no item-source pop-ups. */
  BANSHU: false,
  SEX_BOY: 1,
  /** The wings worn by a player who owns none. */
  WING_DEFAULT: "",
  RED_POINT_PNG: "theme_red_dot_png",
  /** With fewer free equipment slots than this, features offer smelting first. */
  CHECK_BAG_SIZE: 10,
  /** Milliseconds between the frames of a UI effect. */
  PLAY_UI_INTERVAL: 100,
  /** The scale at which figures stand on the map. */
  AVATAR_SCALE: 1,
  /** Milliseconds that something afloat takes to rise and sink once. */
  STAND_FLOW_CYCLE: 2000,
};
type CoreValues = typeof coreValues;

// The features' values are merged in before any feature runs.
export const StaticData = { ...coreValues } as StaticValues;

/** Copies in the `StaticData` member of a configuration resource; a resource without one is skipped. */
export function mergeStaticData(resource: unknown): void {
  if (typeof resource === "object" && resource !== null && "StaticData" in resource) {
    Object.assign(StaticData, resource.StaticData);
  }
}
