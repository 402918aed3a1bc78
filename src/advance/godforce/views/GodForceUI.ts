/*
 * Draws a god force in picture digits on a badge, with an optional effect beside it. The badge
 * image starts hidden and show reveals it along with the number. bgTurn switches to a state that
 * mirrors the layout; show touches none of the properties which that state alters, so the two
 * calls can come in either order.
 */
import { App } from "@/core/App";
import { alter, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { GOD_FORCE_FONT, GodForceEffect, godForceArt } from "../godForceArt";
import { godForceView } from "./GodForceView";

const EFFECT_SCALE = 0.7;
const NUMBER_INSET = 75;
const EFFECT_INSET = 36;

const badgeSkin = skin("GodForceUI", () => {
  const bgImg = image({ ...FILL, source: godForceArt.badge, visible: false });
  const effGroup = group({ left: EFFECT_INSET, verticalCenter: 0, width: 0, height: 0 });
  const number = godForceView({ font: GOD_FORCE_FONT, left: NUMBER_INSET, verticalCenter: 0 });
  // Each left inset is cleared as the right one is set, since keeping both would tie the part to
  // both edges. The flip is on the group, so it combines with the 0.7 scale that show sets on the
  // effect inside.
  const turned = [
    alter(bgImg, { source: godForceArt.foeBadge }),
    alter(number, { left: undefined, right: NUMBER_INSET }),
    alter(effGroup, { left: undefined, right: EFFECT_INSET, scaleX: -1 }),
  ];
  return {
    root: group({ width: 200, height: 48 }, effGroup, bgImg, number),
    parts: { bgImg, effGroup, number },
    states: { turned },
  };
});

/** The god force of one side of a fight. */
export class GodForceUI extends Component<PartsOf<typeof badgeSkin>> {
  constructor() {
    super(badgeSkin);
  }

  show(godForce: number, withEffect = true): void {
    const { bgImg, effGroup, number } = this.parts;
    bgImg.visible = true;
    number.value = godForce;
    // The effect is added once: later calls change the number and keep the effect that is there.
    // Passing false adds none, but does not remove one added earlier.
    if (!withEffect || effGroup.numChildren > 0) return;
    const effect = effGroup.addChild(App.uiEffFactory.getMovieEffect());
    effect.set({ scaleX: EFFECT_SCALE, scaleY: EFFECT_SCALE }).play(GodForceEffect.Badge);
  }

  /** Mirrors it for the opposite side. */
  bgTurn(): void {
    this.currentState = "turned";
  }
}

export const godForceUI = builder(GodForceUI);
