/*
 * Draws one row of the list of shares: the player's head, name and stage, the goods they got and a
 * bubble with their thanks. The thanks arrive as a number and are looked up in the configured
 * texts, which `initData` fetches for the row. New data passes through `dataChanged`, which also
 * marks the player's own row.
 */
import { App } from "@/core/App";
import { ConfigConst } from "@/core/config/ConfigConst";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, type PartsOf, skin, Tween } from "@/engine";
import { stageName } from "@/social/chat/senderName";
import { personHead } from "@/social/people/personHead";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, highlightPlate, ONE_LINE, pill, rowPlate, spacing } from "@/widgets/theme";
import type { GrabRecord } from "../protocol";

const BUBBLE_MS = 200;

const openRedBagRowSkin = skin("OpenRedBagListItem", () => {
  const head = personHead({ size: 56 });
  const nameTxt = bodyText({ bold: true });
  const lifeTxt = caption();
  const thanksTxt = caption({ ...ONE_LINE, maxWidth: 170 });
  const bubble = pill(thanksTxt);
  const item = goodsItem({ size: 56 });
  const root = rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, lifeTxt), bubble, item);
  return { root, parts: { head, nameTxt, lifeTxt, thanksTxt, bubble, item }, states: { own: [highlightPlate(root)] } };
});

/** Who has a share of a red bag, its size and the thanks for it. */
export class OpenRedBagListItem extends BaseItemRenderer<GrabRecord, PartsOf<typeof openRedBagRowSkin>> {
  private thanks: readonly string[] = [];

  constructor() {
    super(openRedBagRowSkin);
    // Hidden from the start, so that the first thanks count as newly shown and fade in.
    this.parts.bubble.visible = false;
  }

  protected override initData(): void {
    this.thanks = App.config.getDataByName(ConfigConst.RED_BAG_RANDOM_TEXT) ?? [];
  }

  protected override dataChanged(grab: GrabRecord): void {
    const { head, nameTxt, lifeTxt, item } = this.parts;
    const { playerId, name, relife, iid, count } = grab;
    // The head is given the id as `uid`, while a grab calls it `playerId`.
    head.player = { ...grab, uid: playerId };
    nameTxt.text = name;
    lifeTxt.text = stageName(relife);
    item.data = new GoodsInfo(iid, count);
    // Set in both cases, so a row that gets another player's record loses the highlight.
    this.currentState = playerId === App.playerVo.uid ? "own" : "";
    this.showThanks(grab.thanks);
  }

  private showThanks(thanks: number): void {
    const { bubble, thanksTxt } = this.parts;
    // Read before the visibility changes, as the fade below needs the earlier state.
    const wasShown = bubble.visible;
    bubble.visible = thanks > 0;
    // Thanks count from 1, so 3 reads index 2. For 0 the index is held at 0, and the bubble stays
    // hidden.
    thanksTxt.text = this.thanks[Math.max(0, thanks - 1)] ?? "";
    // Refreshing a row whose bubble is already up does not fade it again.
    if (bubble.visible && !wasShown) Tween.get(bubble.set({ alpha: 0 })).to({ alpha: 1 }, BUBBLE_MS);
  }
}
