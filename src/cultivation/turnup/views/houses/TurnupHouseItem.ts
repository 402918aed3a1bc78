import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, Tween } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { HouseOp } from "../../protocol";
import { HOUSE_EVENTS, turnupChecks } from "../../redPoints";
import { collectInterval, fighterBonus, isHouseOpen } from "../../rules/houses";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { buildingPicture } from "../../turnupArt";
import { houseItemSkin } from "./TurnupHouseItem.skin";
import { TurnupVeinPop } from "./TurnupVeinPop";

const LOCKED_ALPHA = 0.45;
const DRIFT = { height: 5, ms: 1000 };

/** A house: what waits in it, or how long that takes, and the way to its vein and its fighters. */
export class TurnupHouseItem extends BaseUI<PartsOf<typeof houseItemSkin>> {
  private readonly guard = new TapGuard();
  private readonly house: number;

  constructor(private readonly row: PrivilegeTemp) {
    super("TurnupHouseItem", houseItemSkin);
    this.house = row.sonType;
    this.name = `house${this.house}`;
  }

  private get isOpen(): boolean {
    return isHouseOpen(this.row, App.player.revolveLifeInfo.grade);
  }

  openVein(): void {
    if (this.isOpen) App.ui.popup(UIConst.TURNUP, TurnupVeinPop, null, this.row);
  }

  protected override initView(): void {
    const { buildImg, nameLab } = this.parts;
    buildImg.source = buildingPicture(this.house);
    nameLab.text = Language.getString(`turnup_house_${this.house}`);
    if (this.house > 1) this.float();
  }

  protected override initEvent(): void {
    const { hotGroup, getBtn, timeLab, dot } = this.parts;
    this.onTap(hotGroup, this.openVein);
    this.onTap(getBtn, () => {
      if (this.guard.accept()) TurnupMsgProxy.sendTurnupHouseMsg(HouseOp.Collect, this.house);
    });
    this.addEnginEvent(timeLab, "complete", this.updateView);
    bindRedPoint(dot, () => turnupChecks.checkThouseItemRPByStype(this.house), HOUSE_EVENTS);
    this.refreshOn(["TURNUPHOUSE_INFOUPDATE", "REVOLVELIFE_UPDATE"], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { buildImg, lockGroup, lockLab, fightLab, timeLab, getBtn } = this.parts;
    const { isOpen, house, row } = this;
    buildImg.alpha = isOpen ? 1 : LOCKED_ALPHA;
    lockGroup.visible = !isOpen;
    fightLab.visible = timeLab.visible = getBtn.visible = isOpen;
    if (!isOpen) {
      const needed = App.turnup.getZhuanGrade(row.condictionValue ?? 0);
      lockLab.text = Language.getString("turnup050", needed, App.player.revolveLifeInfo.turnupNum, needed);
      return;
    }
    const bonus = fighterBonus(App.turnup.getHouseFightList(house)) + Math.floor(App.turnup.getJhRate());
    fightLab.set({ visible: bonus > 0, text: Language.getString("turnup_house_bonus", bonus) });
    this.showTime();
  }

  /** The stock can be collected once the interval has passed. */
  private showTime(): void {
    const { timeLab, getBtn } = this.parts;
    const { turnup, clock, playerVo } = App;
    const end = turnup.getThouseLastGetTime(this.house) + collectInterval(this.row, playerVo.chapter) + 1;
    const isReady = end <= clock.serverSecond;
    timeLab.set({ visible: !isReady, endSecond: isReady ? undefined : end });
    getBtn.set({ visible: isReady, label: Language.getString("turnup_collect", turnup.getStock(this.house)) });
  }

  /** Odd and even houses drift against each other. */
  private float(): void {
    const rise = this.house % 2 ? DRIFT.height : -DRIFT.height;
    Tween.get(this.parts.buildImg, { loop: true })
      .to({ y: rise }, DRIFT.ms)
      .to({ y: -rise }, 2 * DRIFT.ms)
      .to({ y: 0 }, DRIFT.ms);
  }
}
