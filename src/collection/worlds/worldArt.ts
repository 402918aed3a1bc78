import { iconPath } from "@/core/resources/iconPath";
import { tabIconPath } from "@/core/resources/tabIconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

/** Spells the step of a world; "j" stands for the word. */
export const WORLD_STEP_FONT = 92;

/** The pictures of the worlds. */
export const worldArt = {
  /** Of anything that grows in a world, by master type and son type. The world itself has the son type 1. */
  icon: iconPath<[masType: number, sonType: number]>("world"),
  /** A world's tab. */
  tab: tabIconPath<number>("world/tab"),
  /** The lettering of a world's skill. */
  name: iconPath<[world: number]>("world/name"),
  /** The line that joins a sword's points. */
  line: iconPath<[world: number]>("world/line"),
  scenery: (world: number): string => sceneryName(`world${world}`),
  litLamp: "collectionsec_json.cts_lamp_on_png",
  darkLamp: "collectionsec_json.cts_lamp_off_png",
  litPoint: "collectionsec_json.cts_p_2_png",
  darkPoint: "collectionsec_json.cts_p_1_png",
};

export const SWORD_CANVAS = { width: 460, height: 400 } as const;

type Place = readonly [x: number, y: number];

/** Where the points of a world's sword lie on its canvas: about its ruler, and clear of face and feet. */
export const POINT_PLACES: Readonly<Record<number, readonly Place[]>> = {
  277: [
    [74, 196],
    [98, 310],
    [362, 310],
    [416, 224],
    [386, 126],
  ],
  284: [
    [66, 176],
    [92, 304],
    [368, 310],
    [420, 226],
    [372, 118],
  ],
  291: [
    [92, 206],
    [98, 314],
    [366, 310],
    [414, 220],
    [370, 124],
  ],
};
