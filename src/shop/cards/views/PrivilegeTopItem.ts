/*
 * Draws one card of the row above the privilege cards. The item is the card type, which picks the
 * picture and the red dot; selection works apart from that, through the skin's `selected` state,
 * the motes and a tween.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { alter, CENTER, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot } from "@/widgets/theme";

export const TOP_CARD = { width: 156, height: 104 } as const;
const SINK = 6;
/**
 * The opacity of the cards not chosen; the `selected` state lifts it to 1.
 */
const UNSELECTED = 0.72;

const topItemSkin = skin("PrivilegeTopItem", () => {
  const cardImg = image({ ...TOP_CARD, alpha: UNSELECTED });
  const lightImg = image("privilegecard_json.pc_light_png", { ...TOP_CARD, visible: false });
  const motes = loopingEffect(CENTER);
  const redImg = redDot({ right: 2, top: 0 });
  // Everything drawn sits in this inner group, so the tween can move it while the root keeps its
  // place in the row. The root is 104 + 6 = 110 high, which leaves room for the sinking.
  const content = group(TOP_CARD, cardImg, lightImg, motes, redImg);
  return {
    root: group({ width: TOP_CARD.width, height: TOP_CARD.height + SINK }, content),
    parts: { content, cardImg, motes, redImg },
    states: { selected: [alter(cardImg, { alpha: 1 }), alter(lightImg, { visible: true })] },
  };
});

/** A privilege card in the row to choose from. The chosen one sinks in. */
export class PrivilegeTopItem extends BaseItemRenderer<number, PartsOf<typeof topItemSkin>> {
  constructor() {
    super(topItemSkin);
    // A claim changes the red dot though the item stays the same, so the renderer has to listen
    // for itself.
    this.refreshOn([GEvent.PRIVILEGE_CARD_UPDATE, GEvent.GOODS_UPDATE]);
  }

  protected override dataChanged(type: number): void {
    this.parts.cardImg.source = `privilegecard_json.pc_card_${type}_png`;
    this.parts.redImg.visible = RedPointUtils.checkPrivilegeRed(type);
  }

  protected override selectedChanged(): void {
    const { content, motes } = this.parts;
    // Without a key the motes have no effect to play, so they stay with the chosen card.
    motes.fineKey = this.selected ? EffectData.ty_lizi : undefined;
    TweenPlugin.showChosenTween(content, this.selected, SINK);
  }
}
