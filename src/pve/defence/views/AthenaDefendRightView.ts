/*
 * Shows the state of a running defence over the map and keeps its clock. The wave and monster
 * figures are pushed in from outside through the update methods, while the goods are read from the
 * tower defence's info whenever that changes. The heartbeat counts the seconds down and announces
 * the loss, which this view itself does not carry out. When drops are reported, icons are sent
 * flying to the counters, but the counts come from the info and not from the flights.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { GMath, type XY } from "@/core/utils/GMath";
import { type DisplayObject, FILL, group, type PartsOf, row, skin } from "@/engine";
import { glassPanel, heading, outlinedText, smallButton, spacing } from "@/widgets/theme";
import { openDefenceGift, showDefenceGift } from "../openDefenceGift";
import { DefenceGoods, RUN_SECONDS } from "../protocol";
import { AthenaDefendZodiacPop } from "./AthenaDefendZodiacPop";
import { AthenaDfDropView } from "./AthenaDfDropView";
import { DfMonsterCountView } from "./DfMonsterCountView";
import { GoodsCounter } from "./GoodsCounter";

const SCATTER = 100;
const FIRST_FLIGHT_MS = 1200;
const NEXT_FLIGHT_MS = 100;

/**
 * The root fills the screen: figures in a panel at the top, buttons along the bottom. The empty
 * flexible group pushes the exit to the left, away from the other two buttons.
 */
const panelSkin = skin("AthenaDefendRightView", () => {
  const floorTxt = heading({ wordWrap: false });
  const countView = new DfMonsterCountView();
  const timeTxt = outlinedText({ wordWrap: false });
  const sand = new GoodsCounter(DefenceGoods.Sand);
  const dew = new GoodsCounter(DefenceGoods.Dew);
  const chest = new GoodsCounter(DefenceGoods.Chest);
  const exitBtn = smallButton("map_exit");
  const zodiacBtn = smallButton("athenadf_21");
  const giftBtn = smallButton("athenadf_gift");
  const root = group(
    FILL,
    glassPanel(
      { left: 8, right: 8, top: 8, padding: spacing.sm, gap: spacing.xs },
      row({ justify: "between" }, floorTxt, countView, timeTxt),
      row({ justify: "between" }, sand, dew, chest),
    ),
    row({ left: 12, right: 12, bottom: 14, gap: spacing.sm }, exitBtn, group({ flex: 1 }), zodiacBtn, giftBtn),
  );
  return { root, parts: { floorTxt, countView, timeTxt, sand, dew, chest, exitBtn, zodiacBtn, giftBtn } };
});

/** Over the map of a defence: the wave, the time that is left, what the run has yielded, and the ways out of it. */
export class AthenaDefendRightView extends BaseUI<PartsOf<typeof panelSkin>> {
  /**
   * Counts down in this view alone, so a new view starts again from the full time.
   */
  private secondsLeft = RUN_SECONDS;

  constructor(
    private readonly waves: number,
    private readonly exit: () => void,
  ) {
    super("AthenaDefendRightView", panelSkin);
    this.set(FILL);
    // The view puts itself on the overlay layer, so creating it is enough to show it.
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  updateFloor(floor: number): void {
    this.parts.floorTxt.text = Language.getString("athenadf_wave", floor, this.waves);
  }

  updateMonsters(left: number, total: number): void {
    this.parts.countView.updateValue(left, total);
  }

  protected override initEvent(): void {
    const { exitBtn, zodiacBtn, giftBtn } = this.parts;
    this.onTap(exitBtn, this.exit);
    this.onTap(zodiacBtn, () => void App.ui.popup(null, AthenaDefendZodiacPop));
    this.onTap(giftBtn, () => openDefenceGift());
    this.addGevent(QVEvent.HEARTBEAT, this.__heartbeatHandler);
    this.addGevent(GEvent.ATHENA_DEFEND_FLY_POINT, this.startFly);
    // Covers goods that arrive during the run; initData does the first fill.
    this.refreshOn([GEvent.ATHENA_DEFEND_INFO], this.updateGoods);
    // The gift button depends on what the player holds, so it is looked at again whenever the bag
    // changes.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], () => showDefenceGift(giftBtn));
  }

  protected override initData(): void {
    this.showTime();
    this.updateGoods();
    showDefenceGift(this.parts.giftBtn);
  }

  /** The loss comes one beat after the last second has shown. */
  private __heartbeatHandler(): void {
    // Once the game is over the clock stands still and no further loss is announced.
    if (App.towerDefend.isGameOver) return;
    // With 1 second left, this beat brings it to 0 and shows that; the next beat finds 0 and
    // dispatches. The value never drops below 0.
    if (this.secondsLeft === 0) DispatcherManager.dispatch(GEvent.ATHENA_DEFEND_GAMEOVER);
    else this.secondsLeft--;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = DateUtil.formatDateBySec6_2(this.secondsLeft);
  }

  private updateGoods(): void {
    const { csr } = App.towerDefend.athenadefentInfo;
    const { sand, dew, chest } = this.parts;
    // The info is keyed by goods id, and goods that have not dropped yet have no entry, hence the
    // 0.
    for (const counter of [sand, dew, chest]) counter.count = csr[counter.tid] ?? 0;
  }

  /** What a wave has left flies from where it fell to the counters. */
  private startFly(from: XY, hasBoss: boolean): void {
    const { sand, dew, chest } = this.parts;
    this.flyTo(sand, 5, from);
    this.flyTo(dew, 4, from);
    // Chests fly only for a wave with a boss. The numbers of icons are fixed and say nothing about
    // the amounts won.
    if (hasBoss) this.flyTo(chest, 4, from);
  }

  private flyTo(counter: GoodsCounter, count: number, from: XY): void {
    const goal = centreOf(counter);
    for (let index = 0; index < count; index++) {
      // Each icon starts at a random spot up to 100 to the left of and above the drop point, so
      // they don't lie on top of each other.
      const start = { x: from.x - GMath.random(0, SCATTER), y: from.y - GMath.random(0, SCATTER) };
      // The waits grow by 100 ms an icon, so five of them leave after 1200, 1300, 1400, 1500 and
      // 1600 ms and arrive one after another.
      new AthenaDfDropView().fly(counter.tid, start, goal, FIRST_FLIGHT_MS + NEXT_FLIGHT_MS * index);
    }
  }
}

function centreOf(target: DisplayObject): XY {
  return target.localToGlobal(0, 0);
}
