/*
 * Draws a row for one kind of pill and one soul, and sends the request to take pills. The room
 * that the soul's force gives is compared with the number already taken, which decides the text,
 * the label and whether the button works. The row listens to no events itself and is drawn again
 * when its list gets new entries.
 */
import { attrText } from "@/advance/shared/attrText";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallButton, spacing } from "@/widgets/theme";
import type { PillKind } from "../../protocol";
import { pillOf } from "../../rules/ForceRules";
import { SoulMsgProxy } from "../../SoulMsgProxy";

const pillRowSkin = skin("SoulPillItem", () => {
  const item = goodsItem({ isDisplayZero: true });
  const takenTxt = bodyText();
  const attrTxt = caption();
  const useBtn = smallButton("soul_take");
  const root = rowPlate({ gap: spacing.md }, item, column({ flex: 1, gap: spacing.xs }, takenTxt, attrTxt), useBtn);
  return { root, parts: { item, takenTxt, attrTxt, useBtn } };
});

/**
 * The popup makes these entries. They carry just the two keys, and the counts are looked up at
 * each drawing.
 */
interface PillEntry {
  soul: number;
  kind: PillKind;
}

/** One kind of pill: how many are held, and how many a soul has taken. */
export class SoulPillItem extends BaseItemRenderer<PillEntry, PartsOf<typeof pillRowSkin>> {
  constructor() {
    super(pillRowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.useBtn, () => {
      if (!this.data) return;
      const { soul, kind } = this.data;
      // The verdict is asked for at the tap, so it rests on the present state and not on the last
      // drawing.
      actOn(App.soul.force.takePills(soul, kind), () => SoulMsgProxy.sendTakePills(soul, kind));
    });
  }

  protected override dataChanged({ soul, kind }: PillEntry): void {
    const { item, takenTxt, attrTxt, useBtn } = this.parts;
    const { force } = App.soul;
    const pill = new GoodsInfo(pillOf(kind), App.goods.getCountByTId(pillOf(kind)));
    item.data = pill;
    // A room of 0 means that the soul can't take pills yet, so the text says so instead of showing
    // a count out of 0.
    const room = force.pillRoom(soul);
    takenTxt.text =
      room > 0
        ? Language.getString("soul_pills_taken", pill.name, force.getSoulForcePillNum(soul, kind), room)
        : Language.getString("soul_pills_later", pill.name);
    attrTxt.richText = attrText(TemplateManager.getAttriTempsById(pill.templateInfo?.p1));
    // With a room of 20, 19 taken is not full and 20 is. A room of 0 is left out, or 0 taken of 0
    // would be labelled full.
    const isFull = room > 0 && force.getSoulForcePillNum(soul, kind) >= room;
    // The button doesn't depend on the pills held: with room left it can be tapped, and the
    // verdict of takePills then has its say.
    useBtn.set({
      enabled: room > 0 && !isFull,
      label: Language.getString(isFull ? "advance_pill_full" : "soul_take"),
    });
    // Stricter than the button, as the whole verdict has to be ok for the red point.
    showRedPoint(useBtn, force.takePills(soul, kind).ok);
  }
}
