/*
 * Shows what can be made at the player's grade and at what cost, and sends the make request.
 * initEvent binds the cost line to the button and reruns initData on GATE_EVENTS, so initData has
 * to be repeatable. It picks the row for the player's two grades and fills the widgets from it.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { equipLevelName } from "@/items/tips/equipment/equipLevelName";
import { MakeMsgProxy } from "../MakeMsgProxy";
import { makeRowFor } from "../rules";
import { makeEquipViewSkin } from "./MakeEquipView.skin";

/** Turns smelting coins into a random piece of the player's level or rebirth. */
export class MakeEquipView extends BaseUI<PartsOf<typeof makeEquipViewSkin>> {
  constructor() {
    super("MakeEquipView", makeEquipViewSkin);
  }

  pageShown(): void {
    App.guide.execute(GuideView.MakeEquip, 1, this.parts.makeBtn);
  }

  protected override initEvent(): void {
    this.parts.cost.bind(this.parts.makeBtn, () => MakeMsgProxy.make(), {
      redDot: RedPointUtils.checkMakeEquipRedPoint,
    });
    this.refreshOn(GATE_EVENTS, this.initData);
  }

  protected override initData(): void {
    const { levelTxt, pieceList, attrList, bonusTxt, cost } = this.parts;
    const row = makeRowFor(App.playerVo.grade, App.player.revolveLifeInfo.grade);
    cost.cost = row?.cost;
    // Without a row the cost has already been unset, while the texts and lists keep what they
    // showed.
    if (!row) return;
    levelTxt.text = Language.getString("make_level", equipLevelName(row));
    pieceList.items = finestOfEachPart(row.pool);
    attrList.items = row.attrs;
    bonusTxt.text = Language.getString("make_bonus", row.maxBonus);
  }
}

function finestOfEachPart(pool: string): GoodsInfo[] {
  const pieces = GoodsInfo.getGoodsInfoByString(pool).sort((a, b) => a.quality - b.quality);
  // Later entries overwrite earlier ones of the same sonType, so after the ascending sort the
  // finest stays: qualities 2, 3 and 5 for one part leave 5. The part keeps the place of its first
  // entry in the map.
  return [...new Map(pieces.map(({ sonType, tid }) => [sonType, new GoodsInfo(tid, 1)])).values()];
}
