/*
 * Shows a house's yield, fighters and upgrade price, and sends the request to raise its vein. The
 * row from preData picks the house; everything else is read from App.turnup on each update. A tap
 * on upgrade changes nothing here by itself: the new grade appears when TURNUPHOUSE_INFOUPDATE
 * arrives and updateView redraws all three sections. The last grade drawn is remembered, so that a
 * rise can be told from any other update.
 */
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { HouseOp, TurnupGoods } from "../../protocol";
import { bonusBox, fighterBonus, veinCost, yieldOf } from "../../rules/houses";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { TurnupStationPop } from "./TurnupStationPop";
import { veinPopSkin } from "./TurnupVeinPop.skin";

/** A house from within: its yield, its fighters and its vein. */
export class TurnupVeinPop extends BasePopFrame<PartsOf<typeof veinPopSkin>> {
  private row: PrivilegeTemp | undefined;
  private shownGrade = 0;

  constructor() {
    super("TurnupVeinPop", veinPopSkin);
  }

  private get house(): number {
    return this.row?.sonType ?? 0;
  }

  override preData(row: PrivilegeTemp): void {
    this.row = row;
  }

  protected override initEvent(): void {
    const { cost, upgradeBtn, outputGroup, boxLab, stationBtn, fightList } = this.parts;
    // The button and the seats all open the same window, and a locked seat does so too.
    const station = () => this.row && App.ui.popup(UIConst.TURNUP, TurnupStationPop, null, this.row);
    cost.bind(upgradeBtn, () => TurnupMsgProxy.sendTurnupHouseMsg(HouseOp.RaiseVein, this.house));
    this.onTap(stationBtn, station);
    this.addEnginEvent(fightList, "itemTap", station);
    this.onTap(outputGroup, () => OutputAlert.showSources(TurnupGoods.essence));
    this.onTap(boxLab, () => {
      // Just the tid is needed to list the sources, so the bonus is passed as 0.
      const box = this.row && bonusBox(this.row, 0);
      if (box) OutputAlert.showSources(box.tid);
    });
    this.addGevent(GEvent.TURNUPHOUSE_INFOUPDATE, this.updateView);
  }

  protected override initData(): void {
    // Set before the first update; otherwise opening a house of grade 3 would compare 3 with 0 and
    // play the upgrade burst.
    this.shownGrade = App.turnup.getThouseGrade(this.house);
    this.updateView();
  }

  private updateView(): void {
    const grade = App.turnup.getThouseGrade(this.house);
    // The comparison must come before shownGrade is overwritten. Updates that leave the grade
    // alone, such as a change of fighters, play nothing.
    if (grade > this.shownGrade) this.playUpEff();
    this.shownGrade = grade;
    this.updateOutPut();
    this.showFighters();
    this.showCost();
  }

  private updateOutPut(): void {
    const { gradeLab, outputLab, boxGroup, boxIcon, boxLab } = this.parts;
    if (!this.row) return;
    const fighters = fighterBonus(App.turnup.getHouseFightList(this.house));
    // Two bonuses are in use: the yield counts fighters plus the rounded rate, the box below the
    // fighters alone. With 12 from fighters and a rate of 3.7, the yield gets 15 and the box 12.
    const bonus = fighters + Math.floor(App.turnup.getJhRate());
    const grade = App.turnup.getThouseGrade(this.house);
    gradeLab.text = Language.getString("turnup_vein_grade", Language.getString(`turnup_house_${this.house}`), grade);
    outputLab.richText = Language.getString("turnup054", yieldOf(this.row, grade, bonus), bonus);
    const box = bonusBox(this.row, fighters);
    boxGroup.visible = box !== undefined;
    // Without a box the group is already hidden, so its old icon and text can stay.
    if (!box) return;
    boxIcon.goodsTid = box.tid;
    const { name, quality } = new GoodsInfo(box.tid);
    boxLab.richText = Language.getString(
      "turnup085",
      GoodsQuality.getColorStringByQuality(quality),
      name,
      box.chance,
      fighters,
    );
  }

  private showFighters(): void {
    const fighters = App.turnup.getHouseFightList(this.house);
    const { grade: rebirth } = App.player.revolveLifeInfo;
    // Each number in p3 makes one seat and is the rebirth grade that opens it. If p3 held 1, 3 and
    // 5, a player of grade 3 would have two open seats and a third with a condition. Fighters fill
    // the seats by position, and seats beyond the last fighter get no card.
    this.parts.fightList.items = numbersOf(this.row?.p3).map((needed, index) => ({
      card: fighters[index],
      condition:
        needed > rebirth ? Language.getString("turnup_seat_opens", App.turnup.getZhuanDesc(needed)) : undefined,
    }));
  }

  private showCost(): void {
    // An undefined cost stands for a vein that cannot be raised further: the stamp replaces the
    // price and the button.
    const cost = veinCost(this.house, App.turnup.getThouseGrade(this.house));
    this.parts.costGroup.visible = cost !== undefined;
    this.parts.maxImg.visible = cost === undefined;
    this.parts.cost.cost = cost;
  }

  private playUpEff(): void {
    this.parts.effectGroup.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC));
  }
}
