import { Component, group, image, type PartsOf, skin } from "@/engine";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { PowerFigure } from "../../views/PowerFigure";

export const FLOOR = { width: 210, height: 92 } as const;
/** Where the role stands on a floor to fight, and its monster. */
export const STAND = { role: 56, foe: 148, y: 76 } as const;

const FOE = { head: 46, scale: 0.58 } as const;
const BOSS = { head: 52, scale: 0.32 } as const;

/** It overlaps the eave of the highest floor. */
const ROOF = { width: FLOOR.width, height: 74, left: 0, top: -58 } as const;

const floorSkin = skin("NewClimbStairsItem", () => {
  const floorImg = image("newclimbstairs_json.ncs_floor_png", { ...FLOOR, left: 0, top: 0 });
  const roofImg = image("newclimbstairs_json.ncs_roof_png", { ...ROOF, visible: false });
  return { root: group(FLOOR, floorImg, roofImg), parts: { floorImg, roofImg } };
});

/** A floor of the tower, with the monster that guards it. */
export class NewClimbStairsItem extends Component<PartsOf<typeof floorSkin>> {
  readonly foe: PowerFigure;

  constructor(
    readonly cap: number,
    model: string,
    isTop: boolean,
  ) {
    super(floorSkin);
    const { head, scale } = isTop ? BOSS : FOE;
    this.parts.roofImg.visible = isTop;
    this.foe = new PowerFigure(head, scale).become(model, AvatarConsts.L_B);
    this.foe.power = cap;
    this.addChild(this.foe.set({ x: STAND.foe, y: STAND.y, includeInLayout: false }));
  }

  /** A drop on the very edge is none. */
  isHit(x: number, y: number): boolean {
    return x > this.x && x < this.x + FLOOR.width && y > this.y && y < this.y + FLOOR.height;
  }
}
