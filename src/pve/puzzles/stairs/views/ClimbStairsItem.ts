import { App } from "@/core/App";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import { colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { WorldEffect } from "../../../world/worldEffects";
import { PowerFigure } from "../../views/PowerFigure";
import { type Encounter, meet, type Stair, StairEvent, TOP_LAYER } from "../rules";
import { StairCard } from "./StairCard";

export const STAIR = { width: 430, height: 84 } as const;
/** Where feet stand on a stair: the role, and what it meets first and second. */
export const FEET = { y: 66, role: 56, encounters: [206, 340] } as const;

/** Their swords lie so far to the left. */
const FOE = { head: 48, scale: 0.6, swords: -62 } as const;
const BOSS = { head: 78, scale: 0.4, swords: -84 } as const;
/** Crossed swords beside whoever waits for a fight, clear of the number on the stair below. */
const SWORDS = { scaleX: 0.45, scaleY: 0.45, y: -30, includeInLayout: false } as const;
const CARD_LIFT = 50;
/** Beside the boss, who waits alone. */
const NAME = { ...ONE_LINE, left: 262, top: 18, size: 20, textColor: colors.textGold } as const;

const stairSkin = skin("ClimbStairsItem", () => {
  const stairImg = image("climbstairs_json.cs_stair_png", { left: 0, bottom: 0 });
  const nameTxt = outlinedText(NAME);
  const root = group({ ...STAIR, touchThrough: false }, stairImg, nameTxt);
  return { root, parts: { stairImg, nameTxt } };
});

/** A stair with what waits on it. */
export class ClimbStairsItem extends Component<PartsOf<typeof stairSkin>> {
  private waiting: readonly (PowerFigure | StairCard)[];

  constructor(readonly stair: Stair) {
    super(stairSkin);
    this.waiting = this.setOut();
    this.parts.nameTxt.text = stair.name ?? "";
    if (stair.layer === TOP_LAYER) this.parts.stairImg.source = "climbstairs_json.cs_top_png";
  }

  /** Marks the monsters that the role would not get past. */
  judge(power: number): void {
    let left: number | undefined = power;
    for (const [index, encounter] of this.stair.encounters.entries()) {
      const foe = this.waiting[index];
      left = left === undefined ? undefined : meet(left, encounter);
      if (foe instanceof PowerFigure) foe.isThreat = left === undefined;
    }
  }

  /** After the role has died here, all wait for it again. */
  restore(): void {
    for (const it of this.waiting) it.dispose();
    this.waiting = this.setOut();
  }

  clear(): void {
    for (const it of this.waiting) it.visible = false;
  }

  strike(index: number, isMatch: boolean): void {
    const foe = this.waiting[index];
    if (!(foe instanceof PowerFigure)) return;
    foe.act(AvatarConsts.ACTION_ATTACK);
    if (isMatch) foe.burst();
  }

  give(index: number, x: number): void {
    this.waiting[index]?.vanish(x, FEET.y);
  }

  private setOut(): readonly (PowerFigure | StairCard)[] {
    return this.stair.encounters.map((encounter, index) => this.place(encounter, index));
  }

  private place({ event, value }: Encounter, index: number): PowerFigure | StairCard {
    const x = FEET.encounters[index] ?? 0;
    if (event !== StairEvent.Monster) {
      const card = new StairCard({ event, value });
      return this.addChild(card.set({ x: x - card.width / 2, y: FEET.y - CARD_LIFT, includeInLayout: false }));
    }
    const { head, scale, swords } = this.stair.layer === TOP_LAYER ? BOSS : FOE;
    const foe = new PowerFigure(head, scale).become(this.stair.model);
    foe.power = value;
    foe.addChildAt(App.uiEffFactory.getUIEffect(WorldEffect.GJ_EFFECT).set({ ...SWORDS, x: swords }), 0);
    return this.addChild(foe.set({ x, y: FEET.y, includeInLayout: false }));
  }
}
