/*
 * Fills the result window of a guild war with one row: the best fighter and a button to the full
 * battle figures. The win and lose frames differ only in the name and look they hand up, and share
 * a base that supplies the row. createRows passes the fighter of the map result to the item, which
 * escapes the name, fills its parts and only then shows itself. A tap on the item's button opens
 * the figures as a popup, and keepsOpen counts that button among the targets that leave the frame
 * open.
 */
import { ResultLooks } from "@/battle/results/resultArt";
import { BaseResultFrame } from "@/battle/results/views/BaseResultFrame";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type DisplayObject, type PartsOf, row, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { Position } from "@/guild/model/positions";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, colors, heading, smallButton, spacing, valueText } from "@/widgets/theme";
import type { MapResult } from "@/world/map/protocol";
import { FamilyWarBattleResInfoView } from "../hud/FamilyWarBattleResInfoView";
import type { BestFighter } from "../protocol";

const bestSkin = skin("FamilyWarWinInfoItem", () => {
  const head = headView({ size: 64 });
  const nameTxt = heading();
  const killTxt = valueText({ textAlign: "left" });
  const lookBtn = smallButton("guild_squad_look");
  const texts = column({ gap: 2 }, caption("familybattle09", { textColor: colors.textGold }), nameTxt, killTxt);
  return {
    root: row({ gap: spacing.md, justify: "center" }, head, texts, lookBtn),
    parts: { head, nameTxt, killTxt, lookBtn },
  };
});

/** The best fighter of a war, with the way to what all have done. */
export class FamilyWarWinInfoItem extends BaseUI<PartsOf<typeof bestSkin>> {
  constructor() {
    super("FamilyWarWinInfoItem", bestSkin);
    // Stays hidden until setData has run, so a result without a best fighter shows no blank row.
    this.visible = false;
  }

  setData({ pd = Position.Leader, name, sex, head, hfrm, vip, kc = 0 }: BestFighter): void {
    const { parts } = this;
    // The name goes into rich text, so markup typed by a player has to be escaped. A missing or
    // empty name falls back to the text of rank10.
    const shown = name ? escapeMarkup(name) : Language.getString("rank10");
    parts.nameTxt.richText = Language.getString("chat124", App.family.getNameByLevel(pd), shown);
    parts.head.player = { sex, head, hfrm, svip: vip };
    parts.killTxt.text = Language.getString("guild_war_felled", kc);
    this.visible = true;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.lookBtn, () => App.ui.popup(null, FamilyWarBattleResInfoView));
  }
}

class FamilyWarResultFrame extends BaseResultFrame {
  private readonly best = new FamilyWarWinInfoItem();

  protected override createRows({ mvp_player }: MapResult): DisplayObject[] {
    if (mvp_player) this.best.setData(mvp_player);
    // The item is returned even when there was no fighter to set; it is then simply invisible.
    return [this.best];
  }

  protected override keepsOpen(target: DisplayObject): boolean {
    // Using contains also covers what lies inside the button, such as its label.
    return this.best.parts.lookBtn.contains(target) || super.keepsOpen(target);
  }
}

export class FamilyWarWinFrame extends FamilyWarResultFrame {
  constructor() {
    super("FamilyWarWinFrame");
  }
}

export class FamilyWarLoseFrame extends FamilyWarResultFrame {
  constructor() {
    super("FamilyWarLoseFrame", ResultLooks.defeat);
  }
}
