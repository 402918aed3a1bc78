/*
 * Shows one house in one of three states: locked, still producing, or ready to collect. Everything
 * is worked out anew in updateView from the house's row and the App models, so server events, a
 * chapter change and the end of the countdown all lead to the same method. Taps go two ways: the
 * building opens the vein window, while the button sends a collect message and leaves the display
 * as it is until an update arrives. The animations are started once in initView and run on
 * independently of the state.
 */
import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, Tween } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { HouseOp } from "../../protocol";
import { HOUSE_EVENTS, turnupChecks } from "../../redPoints";
import { collectInterval, fighterBonus, isHouseOpen } from "../../rules/houses";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { buildingPicture } from "../../turnupArt";
import { NOBODY } from "./StationedItem";
import { BUBBLE, houseItemSkin } from "./TurnupHouseItem.skin";
import { TurnupVeinPop } from "./TurnupVeinPop";

const LOCKED_ALPHA = 0.45;
const DRIFT = { height: 5, ms: 1000 };
const BOB = { height: 5, ms: 500 };
const RISE = { top: 20, ms: 1200, fadeMs: 800 };

/** A house: what waits in it, or how long that takes, and the way to its vein and its fighters. */
export class TurnupHouseItem extends BaseUI<PartsOf<typeof houseItemSkin>> {
  private readonly guard = new TapGuard();
  private readonly house: number;

  constructor(private readonly row: PrivilegeTemp) {
    super("TurnupHouseItem", houseItemSkin);
    // The row's sonType is the number by which the models, the messages, the texts and the
    // pictures know this house.
    this.house = row.sonType;
    this.name = `house${this.house}`;
  }

  /**
   * Read afresh on each use, so a house opens as soon as the player's grade suffices, without a
   * flag to keep in step.
   */
  private get isOpen(): boolean {
    return isHouseOpen(this.row, App.player.revolveLifeInfo.grade);
  }

  /**
   * Called from outside as well as by a tap, so the check for a locked house sits here and covers
   * both.
   */
  openVein(): void {
    if (this.isOpen) App.ui.popup(UIConst.TURNUP, TurnupVeinPop, null, this.row);
  }

  protected override initView(): void {
    this.parts.buildImg.source = buildingPicture(this.house);
    // House 1 stays still; the others drift.
    if (this.house > 1) this.float();
    this.showYield();
  }

  protected override initEvent(): void {
    const { hotGroup, getBtn, timeLab, dot } = this.parts;
    this.onTap(hotGroup, this.openVein);
    actAsButton(hotGroup);
    this.onTap(getBtn, () => {
      if (this.guard.accept()) TurnupMsgProxy.sendTurnupHouseMsg(HouseOp.Collect, this.house);
    });
    // When the countdown runs out, the update swaps it for the collect button without waiting for
    // a server event.
    this.addEnginEvent(timeLab, "complete", this.updateView);
    bindRedPoint(dot, () => turnupChecks.checkThouseItemRPByStype(this.house), HOUSE_EVENTS);
    // A chapter may be won behind the page, and ends the short intervals.
    this.refreshOn(["TURNUPHOUSE_INFOUPDATE", "REVOLVELIFE_UPDATE", "CHAPTER_CHANGE"], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { buildImg, bubble, fightList, fightGroup, nameLab, lockGroup, lockLab, fightLab, timeLab, getBtn } =
      this.parts;
    const { isOpen, house, row } = this;
    const name = Language.getString(`turnup_house_${house}`);
    nameLab.richText = isOpen ? Language.getString("turnup_house_name", name, App.turnup.getThouseGrade(house)) : name;
    buildImg.alpha = isOpen ? 1 : LOCKED_ALPHA;
    lockGroup.visible = !isOpen;
    // For an open house this turns on both the countdown and the button; showTime, called last,
    // then leaves just one of them visible.
    bubble.visible = fightLab.visible = timeLab.visible = getBtn.visible = isOpen;
    // Hidden before the early return, so a locked house shows no fighters.
    fightGroup.visible = false;
    if (!isOpen) {
      const needed = App.turnup.getZhuanGrade(row.condictionValue ?? 0);
      lockLab.text = Language.getString("turnup050", needed, App.player.revolveLifeInfo.turnupNum, needed);
      return;
    }
    const fighters = App.turnup.getHouseFightList(house);
    // The rate is rounded down before it is added: a fighter bonus of 10 and a rate of 2.8 give
    // 12.
    const bonus = fighterBonus(fighters) + Math.floor(App.turnup.getJhRate());
    // An empty list gets one free place. It is seen only if the rate alone makes the bonus
    // positive, since the group is hidden at 0.
    fightList.items = fighters.length > 0 ? fighters : [NOBODY];
    fightGroup.visible = bonus > 0;
    fightLab.set({ visible: bonus > 0, text: Language.getString("turnup_house_bonus", bonus) });
    this.showTime();
  }

  /** The stock can be collected once the interval has passed. */
  private showTime(): void {
    const { timeLab, getBtn } = this.parts;
    const { turnup, clock, playerVo } = App;
    // The extra second makes sure that the interval has fully passed. Last collected at 1000 with
    // an interval of 600, the end is 1601: at 1600 the countdown still shows, at 1601 the button
    // does.
    const end = turnup.getThouseLastGetTime(this.house) + collectInterval(this.row, playerVo.chapter) + 1;
    const isReady = end <= clock.serverSecond;
    timeLab.set({ visible: !isReady, endSecond: isReady ? undefined : end });
    getBtn.set({ visible: isReady, label: Language.getString("turnup_collect", turnup.getStock(this.house)) });
  }

  /** Essence rises from the roof, and the button to collect it bobs. */
  private showYield(): void {
    const { bubble, getBtn } = this.parts;
    // One round takes two seconds: from y 80 up to 20, then on to 0 while fading out. The closing
    // set jumps back to the start at full alpha; without it the next round would begin invisible
    // at the top.
    Tween.get(bubble, { loop: true })
      .to({ y: RISE.top }, RISE.ms)
      .to({ y: 0, alpha: 0 }, RISE.fadeMs)
      .set({ y: BUBBLE.y, alpha: 1 });
    // The middle leg covers twice the distance in twice the time, so the speed stays even: up 5,
    // down 10, up 5. The button is placed by a column, so the bob uses shiftY and leaves y alone.
    Tween.get(getBtn, { loop: true })
      .to({ shiftY: -BOB.height }, BOB.ms)
      .to({ shiftY: BOB.height }, 2 * BOB.ms)
      .to({ shiftY: 0 }, BOB.ms);
  }

  /** Odd and even houses drift against each other. */
  private float(): void {
    // The sign sets the first direction: house 3 starts towards y 5, houses 2 and 4 towards y -5.
    const rise = this.house % 2 ? DRIFT.height : -DRIFT.height;
    Tween.get(this.parts.buildImg, { loop: true })
      .to({ y: rise }, DRIFT.ms)
      .to({ y: -rise }, 2 * DRIFT.ms)
      .to({ y: 0 }, DRIFT.ms);
  }
}
