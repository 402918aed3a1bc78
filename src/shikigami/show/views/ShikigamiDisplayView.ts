/*
 * Shows the companions of a finished fight in a row, each with its quality, head, element and
 * damage. The view chooses the slots, and each item looks up the card of its slot in App.shikigami
 * and the damage in App.result.skgm_damageDir. That record is shared state which the view empties
 * when it is disposed, so the figures last for one showing.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { CENTER, column, FILL, group, image, list, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, PLAIN_QUALITY, qualityArt, qualityFrame } from "@/widgets/theme";
import { companionHead } from "../../frame/companionHead";
import { elementSeal } from "../../frame/shikigamiPictures";
import { cardRow } from "../../model/rules";

/**
 * The order on the screen, with slot 4 before slot 3. The numbers are also the keys for the card
 * and the damage, so moving one moves the whole companion.
 */
const SLOTS = [1, 2, 4, 3];
/**
 * Put after the others when shadowOrLightSkgmWar is set, which makes the row 1, 2, 4, 3, 5, 6.
 */
const SUMMONS = [5, 6];
const SIDE = 66;

const displayItemSkin = skin("ShikigamiDisplayItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 54, height: 54 });
  const typeImg = image({ left: -3, top: -3, width: 24, height: 24 });
  const damageLab = caption({ ...ONE_LINE, textAlign: "center" });
  const cell = group({ width: SIDE, height: SIDE }, backImg, iconImg, typeImg);
  return {
    root: column({ width: 76, gap: 2, align: "center" }, cell, damageLab),
    parts: { backImg, iconImg, typeImg, damageLab },
  };
});

/** What the companion of a slot has dealt in the fight. */
class ShikigamiDisplayItem extends BaseItemRenderer<number, PartsOf<typeof displayItemSkin>> {
  constructor() {
    super(displayItemSkin);
  }

  protected override dataChanged(slot: number): void {
    const { backImg, iconImg, typeImg, damageLab } = this.parts;
    // A slot without a card keeps its place: it has the plain frame and the element, but neither a
    // head nor a number.
    const card = cardRow(App.shikigami.getUseSubType(slot));
    backImg.source = qualityArt(card ? App.shikigami.getLegendSkgmQua(card) : PLAIN_QUALITY);
    iconImg.source = card ? companionHead(card) : "";
    typeImg.source = elementSeal(slot);
    // A companion with no entry in the record is shown with a damage of 0, which differs from the
    // blank of an empty slot.
    damageLab.text = card ? StringUtil.formatNumber_4(App.result.skgm_damageDir[slot] ?? 0) : "";
  }
}

const displaySkin = skin("ShikigamiDisplayView", () => {
  const listGroup = list({ renderer: ShikigamiDisplayItem, horizontal: true, useVirtualLayout: false });
  return { root: row({ justify: "center" }, listGroup), parts: { listGroup } };
});

/** The companions in the result of a fight. The summoned kinds are among them if they took part. */
export class ShikigamiDisplayView extends BaseUI<PartsOf<typeof displaySkin>> {
  constructor() {
    super("ShikigamiDisplayView", displaySkin);
  }

  override dispose(): void {
    // Only the first call clears the record; a repeated one could wipe the figures of a later
    // fight. The test has to come before super.dispose(), while `disposed` still tells the two
    // apart.
    if (!this.disposed) App.result.skgm_damageDir = {};
    super.dispose();
  }

  protected override initData(): void {
    this.parts.listGroup.items = App.shikigami.shadowOrLightSkgmWar ? [...SLOTS, ...SUMMONS] : SLOTS;
  }
}
