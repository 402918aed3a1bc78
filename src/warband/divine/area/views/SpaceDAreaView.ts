/*
 * Shows one floor of an area at a time, with its progress, the way up and the buttons around the
 * map. The selected tab is the only record of which floor is shown: `floor` and `lines` are
 * derived from it at each use. showFloor rebuilds the cells and scrolls to the foot, then calls
 * updateView, which refreshes just the text, the mine button and the arrow, so that game events do
 * not throw away the player's scroll position. Moving up goes through __updateFloor, whether by
 * the arrow or by a guardian's light.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { COVER, column, FILL, group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { isDone } from "@/pve/events/rules";
import { CloudCurtain } from "@/pve/planeAchievements/views/CloudCurtain";
import { flyGoods } from "@/widgets/flying/GoodsFlight";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, hint, page, roundButton, smallPrimaryButton, spacing } from "@/widgets/theme";
import { areaScenery, divineArt } from "../../divineArt";
import { floorLines } from "../../positions";
import { DIVINE_EVENTS, divineChecks } from "../../redPoints";
import { STAR_IRON } from "../protocol";
import { floorProgress } from "../rules";
import { SDAMapGirdLineItem } from "./SDAMapGirdLineItem";
import { SpaceDAreaFloorItem } from "./SpaceDAreaFloorItem";

/** The highest of the bosses sticks out above its line. */
const HEAD_ROOM = { top: 17 } as const;

const viewSkin = skin("SpaceDAreaView", () => {
  const bgImg = image(COVER);
  const floorList = list({ renderer: SpaceDAreaFloorItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const lineList = list({ renderer: SDAMapGirdLineItem, gap: 0, padding: HEAD_ROOM });
  const lineView = scroller({ ...FILL, right: 80 }, lineList);
  const proTxt = caption();
  const ironView = moneyView();
  const awardBtn = roundButton(divineArt.button("awards"), "divineExp16");
  const changeBtn = roundButton(divineArt.button("legion"), "divineExp2");
  const oreBtn = roundButton(divineArt.button("ore"), "dexp_50");
  const timeLab = countdown();
  const oreGroup = column({ align: "center", gap: 2 }, oreBtn, timeLab);
  const arrowBtn = smallPrimaryButton("dexp_next_floor");
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { ...FILL, gap: spacing.sm },
        row({ justify: "center" }, floorList),
        row({ gap: spacing.md }, proTxt, spacer(), ironView),
        group(
          { flex: 1 },
          lineView,
          column({ right: 0, top: 10, gap: spacing.sm }, awardBtn, changeBtn, oreGroup),
          arrowBtn.set({ right: 0, bottom: 10 }),
        ),
        hint("divineExp15_1", { textAlign: "center" }),
      ),
    ),
    parts: {
      bgImg,
      floorList,
      lineList,
      lineView,
      proTxt,
      ironView,
      awardBtn,
      changeBtn,
      oreBtn,
      timeLab,
      oreGroup,
      arrowBtn,
    },
  };
});

/** The floors of an area. The band works its way up, line by line. */
export class SpaceDAreaView extends BaseUI<PartsOf<typeof viewSkin>> {
  private clouds: CloudCurtain | undefined;
  /**
   * Read once, when the view is made: a later change of shownArea does not reach a view that is
   * already there.
   */
  private readonly area = App.dem.shownArea;

  constructor() {
    super("SpaceDAreaView", viewSkin);
  }

  /**
   * The tabs count from 0 and the floors from 1, so the third tab, index 2, is floor 3.
   */
  private get floor(): number {
    return this.parts.floorList.selectedIndex + 1;
  }

  /**
   * The ids of the floor's events, line by line from the foot up; showFloor and updateView rely on
   * that order.
   */
  private get lines(): number[][] {
    return floorLines(this.area?.sonType ?? 0, this.floor);
  }

  protected override initEvent(): void {
    const { floorList, awardBtn, changeBtn, oreBtn, timeLab, arrowBtn } = this.parts;
    this.addEnginEvent(floorList, "change", this.showFloor);
    // When the mine's time is up, updateView hides the count-down and leaves the button to open
    // the mine.
    this.addEnginEvent(timeLab, "complete", this.updateView);
    this.onTap(awardBtn, () => void App.ui.showPopup("DivineBattleRewardPop"));
    this.onTap(changeBtn, () => void App.ui.showPopup("DivineExpUpMainPop"));
    // The button opens the mine in which the player's companions are; updateView shows it just
    // while that mine has an `endtime`.
    this.onTap(oreBtn, () => App.triggevt.triggerEvent(App.dem.divineInfo.meid ?? 0));
    this.onTap(arrowBtn, this.__updateFloor);
    this.addGevent(GEvent.SDA_ENTER_NEXTFLOOR, this.__updateFloor);
    this.addGevent(GEvent.DEXP_AWARD_FLY, this.flyIn);
    bindRedPoint(awardBtn, divineChecks.checkDExpBossAwardRp, DIVINE_EVENTS);
    bindRedPoint(changeBtn, divineChecks.checkDexpUpBattleRP, DIVINE_EVENTS);
    bindRedPoint(oreBtn, divineChecks.checkDExpMiningRp, DIVINE_EVENTS);
    this.refreshOn([GEvent.DEXPEDITION_INFOUPDATE, GEvent.TRIGGER_EVENT_UPDATE], this.updateView);
  }

  protected override initData(): void {
    const { bgImg, floorList, ironView } = this.parts;
    const { area } = this;
    if (!area) return;
    const isReached = area.sonType === App.dem.actStype;
    bgImg.source = areaScenery(area.sonType);
    ironView.follow(STAR_IRON);
    floorList.items = sequence(Number(area.p1), 1).map((floor) => ({ area: area.sonType, floor }));
    // In the area where the band now stands, its own floor opens: curStep 3 selects index 2. Any
    // other area opens on its first floor.
    floorList.selectedIndex = isReached ? App.dem.curStep - 1 : 0;
    this.showFloor();
  }

  /** What a fallen boss leaves goes to the button that holds it. */
  private flyIn(eventId: number): void {
    const { lineList, awardBtn } = this.parts;
    // Asks each line for the cell; flatMap drops the lines that do not have it. Just the floor on
    // show is searched, so an award from another floor finds no cell and nothing flies.
    const [cell] = lineList.rows.flatMap((line) => line.cellOf(eventId) ?? []);
    const goods = previewGoods(TemplateManager.getTriggEventTempById(eventId)?.preview);
    if (cell) flyGoods(this, goods, cell, awardBtn);
  }

  /** Goes on to the next floor, behind clouds. */
  private __updateFloor(): void {
    // While a curtain is there, further requests are ignored; otherwise two quick taps could skip
    // a floor.
    if (this.clouds) return;
    // The floor changes in the curtain's callback rather than at once. The index is raised without
    // a check of its own, so this relies on the arrow and the light being offered below the top
    // floor alone.
    this.clouds = new CloudCurtain(this, () => {
      this.parts.floorList.selectedIndex++;
      this.showFloor();
    });
    // Clearing the field is what allows the next move up.
    this.clouds.own(() => {
      this.clouds = undefined;
    });
    this.addChild(this.clouds).set({ includeInLayout: false });
  }

  /** The first line lies at the foot, where the way begins. */
  private showFloor(): void {
    const { lineList, lineView } = this.parts;
    // Ids without a template are dropped by flatMap. The list draws from the top down, so the
    // lines [1, 2, 3] are handed over as [3, 2, 1].
    lineList.items = this.lines
      .map((ids) => ids.flatMap((id) => TemplateManager.getTriggEventTempById(id) ?? []))
      .reverse();
    // The layout has to be brought up to date first, or maxScrollV would still be that of the
    // earlier lines and the view would not land at the foot.
    lineView.validateNow();
    lineView.scrollV = lineView.maxScrollV;
    this.updateView();
  }

  private updateView(): void {
    const { proTxt, oreGroup, timeLab, arrowBtn } = this.parts;
    const { lines, floor, area } = this;
    const mine = App.triggevt.getInfoById(App.dem.divineInfo.meid ?? 0);
    // The guardian is taken to be the first event of the floor's last line. Without lines the id
    // is 0, and the arrow then hangs on the record of that id.
    const [guardian = 0] = lines.at(-1) ?? [];
    const share = floorProgress(area?.sonType ?? 0, floor, lines.length, App.dem.layer);
    proTxt.text = lines.length > 0 ? Language.getString("dexp_32", share) : "";
    // The button stays for as long as `endtime` is set, even after it has passed, while the
    // count-down goes: with an `endtime` of 1000, second 1000 shows the button alone.
    oreGroup.visible = Boolean(mine?.endtime);
    timeLab.visible = (mine?.endtime ?? 0) > App.clock.serverSecond;
    timeLab.endSecond = mine?.endtime;
    // Without an area, Number(undefined) is NaN and the comparison fails, so the arrow stays
    // hidden, as it does on the top floor.
    arrowBtn.visible = floor < Number(area?.p1) && isDone(App.triggevt.getInfoById(guardian));
  }
}
