/*
 * Shows one world as a dial whose sectors lead to its camps, its boss and the fight, with buttons
 * round it for albums, output and helpers. The dial is a single tap target, and the place of the
 * tap decides the sector. Texts are redrawn in two halves, updateView for camps and helpers and
 * showBoss for the boss, each on its own events. The dots have their own bindings and do not
 * depend on either.
 */
import { albumDot } from "@/collection/album/redPoints";
import { initMoonButton } from "@/collection/album/views/initMoonButton";
import { worldChecks } from "@/collection/worlds/redPoints";
import { WORLD_EVENTS } from "@/collection/worlds/worldEvents";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { MoonGoods } from "@/draw/moon/protocol";
import { column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { heldCount } from "@/widgets/items/BaseGoodsCountItem";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { bodyText, glassPanel, ONE_LINE, outlinedText, redDot, roundButton, spacing } from "@/widgets/theme";
import type { CampTemp } from "../../campaign/camps";
import { floorsOf } from "../../outputCamps/rules";
import { TimeSwitch, type TimeWorld } from "../protocol";
import { hasBossFallen, TIME_PLAY_EVENTS, timeChecks } from "../redPoints";
import { bossFloors, Sector, sectorAt, ticketOf } from "../rules";
import { DIAL_SIZE, timeArt } from "../timeArt";
import { TimeBossOrdPop } from "./TimeBossOrdPop";
import { TimePlayHelpPop } from "./TimePlayHelpPop";

/**
 * The centre of the dial in its own coordinates, from which the sectors are reckoned.
 */
const MIDDLE = DIAL_SIZE / 2;
const SMALL = { ...ONE_LINE, size: 17 } as const;

const playSkin = skin("TimePlayView", () => {
  const descLab = bodyText({ flex: 1 });
  const helpBtn = roundButton(timeArt.up, "time_up");
  const moonBtn = roundButton(timeArt.moon, "time_moon");
  const moonCount = heldCount({ goodsId: MoonGoods.ticket });
  const collBtn = roundButton(timeArt.album, "time_album");
  const secBtn = roundButton(timeArt.secret, "time_secret");
  const offBtn = roundButton(timeArt.output, "timeplay14");
  const dialImg = iconView(FILL);
  const chapterLab = outlinedText({ ...SMALL, horizontalCenter: 0, top: 152 });
  const bossLab = outlinedText({ ...SMALL, horizontalCenter: -112, top: 342 });
  // The dots hang at fixed places over the sectors they speak for, so they must be moved along
  // with the art of the dial.
  const campDot = redDot({ right: 176, top: 52, visible: false });
  const bossDot = redDot({ right: 288, top: 238, visible: false });
  const fightDot = redDot({ right: 64, top: 238, visible: false });
  // Takes the exact size of the dial, since tap positions are measured from its corner and then
  // from MIDDLE. Another size here would shift the sectors.
  const clickGroup = group(
    { horizontalCenter: 0, verticalCenter: 0, width: DIAL_SIZE, height: DIAL_SIZE, touchThrough: false },
    dialImg,
    chapterLab,
    bossLab,
    campDot,
    bossDot,
    fightDot,
  );
  const cost = costLine();
  const upPanel = glassPanel({ padding: spacing.sm }, row({ gap: spacing.md }, descLab, helpBtn));
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    row({ gap: spacing.lg }, row({ gap: spacing.xs }, moonBtn, moonCount), collBtn, secBtn, spacer(), offBtn),
    group({ flex: 1 }, clickGroup),
    cost,
    upPanel,
  );
  return {
    root,
    parts: {
      descLab,
      helpBtn,
      moonBtn,
      moonCount,
      collBtn,
      secBtn,
      offBtn,
      dialImg,
      chapterLab,
      bossLab,
      campDot,
      bossDot,
      fightDot,
      clickGroup,
      cost,
      upPanel,
    },
  };
});

/** A world: its camps, its boss and the fight against that, round a dial. */
export class TimePlayView extends BaseUI<PartsOf<typeof playSkin>> {
  constructor(private readonly world: TimeWorld) {
    super("TimePlayView", playSkin);
  }

  protected override initEvent(): void {
    const { world } = this;
    const { helpBtn, moonBtn, moonCount, collBtn, secBtn, offBtn, campDot, bossDot, fightDot, clickGroup } = this.parts;
    this.addEnginEvent(clickGroup, "tap", ({ stageX, stageY }) => {
      // From stage to dial, and then to an offset from the centre. On a dial 400 wide, a tap at
      // 200, 50 becomes 0, -150, straight above the middle.
      const point = clickGroup.globalToLocal(stageX, stageY);
      this.open(sectorAt(point.x - MIDDLE, point.y - MIDDLE));
    });
    actAsButton(clickGroup, { zoom: 0.98 });
    this.onTap(collBtn, () => SwitchHelps.openMainCollection());
    // The secret collection is addressed by an index from 0, so world 1 is passed as 0.
    this.onTap(secBtn, () => SwitchHelps.openCollectionSec(world - 1));
    this.onTap(offBtn, () => {
      // Tested at the tap as well, although updateView hides the button while the switch is shut.
      if (isopen(TimeSwitch.Output)) App.ui.popup(null, TimeBossOrdPop, null, world);
    });
    this.onTap(helpBtn, () => App.ui.popup(null, TimePlayHelpPop, null));
    initMoonButton(moonBtn);
    // Copied once from the button, so it has to follow initMoonButton. A later change of the
    // button would not carry over to the count.
    moonCount.visible = moonBtn.visible;
    bindRedPoint(collBtn, albumDot.check, albumDot.events);
    // The check is picked by name, so worldChecks needs an entry for each world that this view is
    // made for.
    bindRedPoint(secBtn, worldChecks[`collectSecWorldRed${world}`], WORLD_EVENTS);
    bindRedPoint(offBtn, () => timeChecks.checkTimePlayOutputRp(world), TIME_PLAY_EVENTS);
    bindRedPoint(helpBtn, timeChecks.checkTimePlayUpRp, TIME_PLAY_EVENTS);
    // As on the two pages that they lead to.
    bindRedPoint(bossDot, () => hasBossFallen(world), TIME_PLAY_EVENTS);
    bindRedPoint(fightDot, () => timeChecks.checkTimeBossRpByType(world), TIME_PLAY_EVENTS);
    bindRedPoint(
      campDot,
      () => {
        // With no camp left to challenge there is nothing to check, and the dot stays off.
        const camp = App.timeplay.getCanChallengeCamp(world);
        return camp !== undefined && timeChecks.checkTimeCampRPByType(camp);
      },
      TIME_PLAY_EVENTS,
    );
    this.refreshOn([GEvent.TIME_PLAY_UP_INFO, GEvent.TIMECAMP_INFO], this.updateView);
    // Kept apart from updateView, as news of the boss alters neither the camps nor the helpers.
    this.refreshOn([GEvent.TIMETRAVEL_INFO], this.showBoss);
  }

  protected override initData(): void {
    const { dialImg, cost } = this.parts;
    const boss = App.campaign.getTimeBossByType(this.world);
    // Stays undefined without a boss camp, and then the line of the cost gets no cost at all.
    const ticket = boss && ticketOf(boss);
    dialImg.source = timeArt.dial(this.world);
    cost.cost = ticket ? { tid: ticket, count: 1 } : undefined;
    this.updateView();
    this.showBoss();
  }

  private updateView(): void {
    const { descLab, upPanel, offBtn, chapterLab } = this.parts;
    const camp = App.timeplay.getCanChallengeCamp(this.world);
    // The panel of helpers and the output button follow their switches. These are read again only
    // when updateView runs, not at the moment a switch opens.
    upPanel.visible = isopen(TimeSwitch.Up, false);
    offBtn.visible = isopen(TimeSwitch.Output, false);
    // The same text and rounding as in TimePlayHelpPop, so the two should change together.
    descLab.richText = Language.getString("timeplay12", Math.floor(App.timeplay.getUpRare() / 10));
    chapterLab.text = camp ? nextFloor(camp) : "";
  }

  /** Which of the boss's floors is to beat, and what it has left of its life. */
  private showBoss(): void {
    const camp = App.campaign.getTimeBossByType(this.world);
    if (!camp) return;
    const { l: floor, hp, mhp } = App.timeplay.bossOf(camp);
    // Strictly greater: a record that equals the last floor still has that floor to beat.
    const isPassed = floor > bossFloors(camp);
    // Rounded up, so that a boss with 0.2 percent of its life left reads 1 and not 0.
    const percent = Math.ceil(inPercent(hp, mhp));
    this.parts.bossLab.text = isPassed
      ? Language.getString("time_boss_done")
      : Language.getString("time_boss_life", floor, percent);
  }

  /**
   * The last branch takes whatever is neither Camps nor Boss, so a new sector would lead to the
   * fight until it gets a branch of its own.
   */
  private open(sector: Sector): void {
    if (sector === Sector.Camps) SwitchHelps.openTimePlayCampByType(this.world);
    else if (sector === Sector.Boss) SwitchHelps.openTimePlayBoss(this.world);
    else SwitchHelps.openTimeFight(this.world);
  }
}

/**
 * Names the floor after the last cleared one: with 4 of 10 cleared it is 5. Once all are cleared
 * the text says so instead, so no floor beyond the end is named. A camp without a chapter counts
 * as chapter 1.
 */
function nextFloor(camp: CampTemp): string {
  const cleared = App.timeplay.camps.getCampFloor(camp);
  return cleared < floorsOf(camp)
    ? Language.getString("time_chapter", camp.chapter ?? 1, cleared + 1)
    : Language.getString("time_camps_done");
}
