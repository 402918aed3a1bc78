import { iconPath } from "@/core/resources/iconPath";
import { sceneryName } from "@/widgets/frame/sceneryName";

/** The pictures of the worlds. */
export const worldArt = {
  /** Of anything that grows in a world, by master type and son type. The world itself has the son type 1. */
  icon: iconPath<[masType: number, sonType: number]>("world"),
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

/** Where the points of a world's sword lie on its canvas: about its ruler, and clear of the face. */
export const POINT_PLACES: Readonly<Record<number, readonly Place[]>> = {
  277: [
    [74, 236],
    [132, 316],
    [236, 314],
    [334, 252],
    [386, 150],
  ],
  284: [
    [74, 176],
    [108, 296],
    [232, 318],
    [376, 272],
    [372, 118],
  ],
  291: [
    [112, 230],
    [140, 318],
    [262, 312],
    [352, 238],
    [370, 124],
  ],
};
