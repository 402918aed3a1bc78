/*
 * Runs the expedition page, where the player picks an area and sees its boss, rewards and
 * challenges left. The selected tile is the only record of the current area, and everything else
 * is derived from it and from the shared expedition state. A new selection and the update events
 * lead to the same redraw, which also renews the red dot and the mine. The leader of the ranking
 * is requested on opening and drawn separately when the data arrives.
 */
import { App } from "@/core/App";
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { areaScenery, readAvatar } from "../divineArt";
import { eventsAt, expeditionAreas, lastPositionOf } from "../positions";
import { DIVINE_EVENTS, divineChecks, isAreaDue } from "../redPoints";
import { expeditionSkin } from "./DivineExpeditionView.skin";
import { DivineTab } from "./DivineTab";

/**
 * Tint for a boss that cannot be challenged from the chosen area.
 */
const DARK = 0x555555;

/** The areas of the expedition, and the boss that bars the band's way. */
export class DivineExpeditionView extends BaseUI<PartsOf<typeof expeditionSkin>> {
  /**
   * The check asks for the area at each call and so follows the selection. A change of tile need
   * not raise any of the bound events, so updateView renews the dot as well.
   */
  private readonly updateDot = bindRedPoint(
    this.parts.challengeBtn,
    () => this.area && isAreaDue(this.area),
    DIVINE_EVENTS,
  );

  constructor() {
    super("DivineExpeditionView", expeditionSkin);
  }

  protected override initEvent(): void {
    const { btnList, rank, helpBtn, awardBtn, changeBtn, oreBtn, timeLab, challengeBtn } = this.parts;
    this.addEnginEvent(btnList, "change", this.updateView);
    // When the countdown ends, the mine is looked at again, which hides the timer but keeps its
    // button.
    this.addEnginEvent(timeLab, "complete", this.updateMineInfo);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "DIVINE_EXPEDITION"));
    this.onTap(awardBtn, () => void App.ui.showPopup("DivineBattleRewardPop"));
    this.onTap(changeBtn, () => void App.ui.showPopup("DivineExpUpMainPop"));
    this.onTap(oreBtn, () => App.triggevt.triggerEvent(App.dem.divineInfo.meid ?? 0));
    this.onTap(challengeBtn, () => {
      // Has to be set before the scene opens, because the call to open does not pass the area on.
      App.dem.curTemp = this.area;
      void App.ui.open(UIConst.SPACE_DIVINE);
    });
    // The ranking is a neighbouring tab, so its entry asks for a change of tab and opens no popup.
    rank.rankFunc = () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, DivineTab.Ranks);
    bindRedPoint(awardBtn, divineChecks.checkDExpBossAwardRp, DIVINE_EVENTS);
    bindRedPoint(changeBtn, divineChecks.checkDexpUpBattleRP, DIVINE_EVENTS);
    bindRedPoint(oreBtn, divineChecks.checkDExpMiningRp, DIVINE_EVENTS);
    this.refreshOn([GEvent.DEXPEDITION_INFOUPDATE, GEvent.TRIGGER_EVENT_UPDATE], this.updateView);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.showLeader);
  }

  protected override initData(): void {
    const { btnList } = this.parts;
    btnList.items = [...expeditionAreas()];
    // findIndex gives -1 when no area matches the current stage, and Math.max turns that into 0,
    // the first area.
    btnList.selectedIndex = Math.max(
      0,
      btnList.items.findIndex(({ sonType }) => sonType === App.dem.actStype),
    );
    btnList.scrollToIndex(btnList.selectedIndex);
    // The answer comes later and reaches showLeader through RANK_UPDATE_DATA; the direct call
    // below shows what is already at hand.
    RankMsgProxy.getRankList(RankType.DIVINEXP_RANK);
    this.updateView();
    this.showLeader();
  }

  /**
   * Undefined as long as the list has no selection, which the callers have to allow for.
   */
  private get area(): PrivilegeTemp | undefined {
    return this.parts.btnList.selectedItem;
  }

  /** Who can be challenged on this page. */
  private get boss(): TriggerEventTemp | undefined {
    // Only the area of the current stage has a boss to challenge. With stage 3, area 3 gives the
    // first of the front bosses, while areas 2 and 4 give undefined, as does an empty list.
    return this.area?.sonType === App.dem.actStype ? App.dem.frontBosses[0] : undefined;
  }

  private updateView(): void {
    const { area, boss } = this;
    if (!area) return;
    const { bgImg, doneImg, countTxt, challengeBtn } = this.parts;
    // Covers the areas before the current stage too, so their challenge button stays visible.
    const isReached = area.sonType <= App.dem.actStype;
    const isPassed = App.dem.getPro(area) === 100;
    bgImg.source = areaScenery(area.sonType);
    // Without a boss to challenge, the guardian at the end of the area is shown instead. The
    // second argument tells the two apart.
    this.showBoss(boss ?? guardianOf(area), boss !== undefined);
    doneImg.visible = isPassed;
    challengeBtn.visible = isReached;
    const { point = 0 } = App.dem.divineInfo;
    countTxt.text = Language.getString(countKey(isReached, isPassed), point);
    this.updateDot();
    this.updateMineInfo();
  }

  private showBoss(boss: TriggerEventTemp | undefined, isMet: boolean): void {
    const { figure, nameTxt, lifeBar, rewardList } = this.parts;
    if (!boss) return;
    const { model, scale } = readAvatar(boss.avatar);
    figure.updatePart(model);
    figure.set({ scaleX: scale, scaleY: scale, tint: isMet ? 0xffffff : DARK });
    nameTxt.text = App.dem.getEventIndexName(boss);
    // Only a boss that can be challenged shows its life; one without a record stands at zero.
    lifeBar.set({ visible: isMet, value: App.triggevt.getInfoById(boss.id)?.nhp ?? 0 });
    rewardList.goods = previewGoods(boss.preview);
  }

  /** The mine that the player has sent somebody to. */
  private updateMineInfo(): void {
    const { oreGroup, timeLab } = this.parts;
    const record = App.triggevt.getInfoById(App.dem.divineInfo.meid ?? 0);
    // Any end time but zero shows the button, even one that has passed, while the timer needs one
    // still ahead. With an end at 100 and the clock at 120, the button shows and the timer does
    // not.
    oreGroup.visible = Boolean(record?.endtime);
    timeLab.visible = (record?.endtime ?? 0) > App.clock.serverSecond;
    timeLab.endSecond = record?.endtime;
  }

  private showLeader(): void {
    // Before any ranking data has come, or when its list is empty, this hands over undefined.
    this.parts.rank.firstPlayerInfo = App.rank.getData(RankType.DIVINEXP_RANK)?.list[0];
  }
}

function countKey(isReached: boolean, isPassed: boolean): string {
  // Tested first, so an area at 100 percent is reported as passed whatever the other flag says. An
  // unfinished area then counts the challenges if it is reached, and is called locked if not.
  if (isPassed) return "dexp_all_passed";
  return isReached ? "dexp_challenges" : "dexp_area_locked";
}

/** Who waits at the end of an area. */
function guardianOf({ sonType }: PrivilegeTemp): TriggerEventTemp | undefined {
  // Only the first event at the last position counts. Without any, id 0 is looked up, and the
  // caller has to cope with an undefined result.
  const [id = 0] = eventsAt(lastPositionOf(sonType));
  return TemplateManager.getTriggEventTempById(id);
}
