/*
 * Shows one rank list at a time, chosen by the tabs at the side. Selecting a tab draws the record
 * at hand at once and then asks for the list; the answer arrives as RANK_UPDATE_DATA and draws it
 * again. The records stay in App.rank, and the view keeps just the current tab, from which its
 * getters look them up. A subclass can replace the tabs, the request and the way titles and scores
 * are made.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { rebirthRow } from "@/core/player/rebirth";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { RED_DOT } from "@/widgets/theme";
import { HidePart } from "@/world/avatar/FigureUtils";
import { askForList } from "../askForList";
import { RankMsgProxy } from "../RankMsgProxy";
import type { RankRecord, RankVO } from "../RankVO";
import { type RankTab, rankTabs } from "../rankScreen";
import { hasRankTask, RANK_EVENTS, rankChecks, waits } from "../redPoints";
import { gloriousDeeds } from "../rules";
import { RankGHSJPop } from "./RankGHSJPop";
import { rankViewSkin } from "./RankView.skin";
import { RankIndex, type ScoreDisplay, scoreDisplay } from "./scoreDisplay";

/** The places that are listed below the first one. */
const PLACES = 19;

const { Weapon, Mount, Wing } = HidePart;
/**
 * Indexes that are missing here hide the mount. The 0 for the mounts' own list hides nothing, and
 * it survives because updateFirst falls back with ?? and not with ||.
 */
const HIDDEN: Readonly<Record<string, number>> = {
  [RankIndex.Mounts]: 0,
  [RankIndex.Enliveners]: Weapon | Mount | Wing,
};

/** The lists of the server: who leads, who follows, and where the player stands. */
export class RankView extends BaseUI<PartsOf<typeof rankViewSkin>> {
  readonly maxNum = PLACES;
  /**
   * Runs while the base constructor is at work, so a getTabs that overrides this one must not read
   * fields of its subclass. The tabs are read once and stay the same for the life of the view.
   */
  protected readonly tabs: readonly RankTab[] = this.getTabs();
  protected tab: RankTab | undefined;
  /**
   * Checks the dot of the deeds button by hand, as a change of tab is not among the events that do
   * it.
   */
  private checkDeeds: (() => void) | undefined;

  constructor(id = "RankView") {
    super(id, rankViewSkin);
  }

  get relRankType(): string {
    return this.tab?.rankType ?? "";
  }

  get curRankListData(): RankRecord | undefined {
    return App.rank.getData(this.relRankType);
  }

  get firstData(): RankVO | undefined {
    return this.curRankListData?.list[0];
  }

  protected override initEvent(): void {
    const { tabList, worshipBtn, boxBtn } = this.parts;
    // Code that sets selectedIndex also calls select itself. Should the list fire a change as
    // well, the second call finds the same tab and returns.
    tabList.on("change", () => this.select(tabList.selectedIndex), this);
    this.onTap(worshipBtn, () => this.tab && RankMsgProxy.worship(this.tab.rankType));
    // The button is disabled either because nobody holds the first place or because it has been
    // worshipped already; the uid tells which text fits.
    worshipBtn.on("refused", () => showTip(this.firstData?.uid ? "rank_worshipped" : "rank10"));
    this.onTap(boxBtn, () => this.tab && App.ui.popup(null, RankGHSJPop, null, this.tab.rankType));
    // Lists of other tabs arrive too, since they are also fetched for the main screen's dot, and
    // must not redraw this one.
    this.addGevent(GEvent.RANK_UPDATE_DATA, ({ type }) => type === this.relRankType && this.fill());
    this.addGevent(GEvent.RANK_WORSHIP_UPDATE, this.worshipChanged);
    this.addGevent(QVEvent.GAME_RECONNECTION, () => this.tab && this.requestList(this.tab));
    this.checkDeeds = bindRedPoint(boxBtn, () => rankChecks.checkGloriousRPByType(this.relRankType), RANK_EVENTS);
  }

  protected override initData(): void {
    this.parts.tabList.items = this.tabs;
    this.parts.tabList.selectedIndex = this.firstTab();
    this.select(this.parts.tabList.selectedIndex);
  }

  // What the page of all servers does in its own way

  protected getTabs(): RankTab[] {
    return rankTabs();
  }

  /**
   * Opens at the first list with something to do. When there is none, findIndex gives -1 and the
   * first tab is taken.
   */
  protected firstTab(): number {
    return Math.max(
      0,
      this.tabs.findIndex(({ rankType }) => hasRankTask(rankType)),
    );
  }

  protected requestList({ rankType }: RankTab): void {
    askForList(rankType);
  }

  protected titleOf({ rankType }: RankTab): number {
    return App.rank.getAppellIdByType(rankType);
  }

  protected scoreOf({ index }: RankTab, score: number): ScoreDisplay | undefined {
    return scoreDisplay(index, score);
  }

  /** A list with nothing left to do makes way for the next that waits, so that all are worshipped in one place. */
  protected worshipChanged(): void {
    // After a reconnection it is told anew, and the player may be reading a list that he has worshipped before.
    const isNews = this.parts.worshipBtn.enabled;
    // This sets the button's enabled state anew, so isNews has to be read before it.
    this.updateWorship();
    if (!isNews || hasRankTask(this.relRankType)) return;
    // Most lists come only once they are looked at.
    const mayWait = (tab: RankTab) => (App.rank.getData(tab.rankType) ? waits(tab) : hasRankTask(tab.rankType));
    // The search starts at the top, so waiting lists above the current one are found too. If none
    // waits, the view stays where it is.
    const next = this.tabs.findIndex(mayWait);
    if (next < 0) return;
    this.parts.tabList.selectedIndex = next;
    this.select(next);
  }

  private select(index: number): void {
    const tab = this.tabs[index];
    if (!tab || tab === this.tab) return;
    // Has to come before the calls below, which find their list through relRankType.
    this.tab = tab;
    this.parts.tabList.scrollToIndex(index);
    this.parts.places.items = [];
    this.parts.boxBtn.visible = gloriousDeeds(tab.rankType).length > 0;
    this.checkDeeds?.();
    this.fill();
    this.requestList(tab);
  }

  private fill(): void {
    const list = this.curRankListData?.list;
    const nobody = { name: "", score: 0, vip: 0, svip: 0, type: this.relRankType };
    // The place at index 0 is shown on the stage, so the rows start at index 1. A gap in the list
    // becomes a row without a name: index 5 gets rank 6. Without a record there are no rows at
    // all, so that places not yet known do not look vacant.
    this.parts.places.items = list
      ? sequence(PLACES, 1).map((index) => list[index] ?? { ...nobody, rank: index + 1 })
      : [];
    this.updateFirst();
    this.updateOwn();
    this.updateWorship();
  }

  private updateFirst(): void {
    const { tab, firstData } = this;
    if (!tab) return;
    const display = this.scoreOf(tab, firstData?.score ?? 0);
    // Object.values makes a new array, so reversing it leaves the record as it was. A list that
    // has not come is told apart from an empty one by isKnown.
    this.parts.first.show(firstData, {
      title: this.titleOf(tab),
      caption: display?.caption,
      score: display?.digits ?? "",
      hide: HIDDEN[tab.index] ?? Mount,
      companions: Object.values(firstData?.sj ?? {}).reverse(),
      isKnown: this.curRankListData !== undefined,
    });
  }

  private updateOwn(): void {
    const { myRankTxt, myScoreTxt } = this.parts;
    const record = this.curRankListData;
    for (const text of [myRankTxt, myScoreTxt]) text.visible = record !== undefined;
    if (!record) return;
    const { order, score } = record;
    // The page shows 19 places and the first, 20 in all. An order of 20 is therefore written out,
    // while 0 or 21 gives the text for being outside the 20.
    const isListed = order > 0 && order <= PLACES + 1;
    // A rebirth grade is shown as the text of its row, other scores as formatted numbers; the
    // typeof below tells the two apart.
    const words = this.tab?.index === RankIndex.Rebirth ? (rebirthRow(score)?.desc ?? "") : score;
    myRankTxt.text = isListed ? Language.getString("rank88", order) : Language.getString("rank208", PLACES + 1);
    myScoreTxt.text = Language.getString(
      `rank9_${this.tab?.index}`,
      typeof words === "number" ? StringUtil.formatNumber_2(words) : words,
    );
  }

  private updateWorship(): void {
    const { worshipBtn, worshipTxt } = this.parts;
    // Someone must hold the first place, and the player must not have worshipped this list yet.
    // Before the record has come there is no uid, so the button stays disabled.
    const isOpen = Boolean(this.firstData?.uid) && !App.rank.getRankWorShipStatus(this.relRankType);
    worshipBtn.enabled = isOpen;
    worshipBtn.icon = isOpen ? RED_DOT : undefined;
    worshipTxt.text = Language.getString("rank_worships", this.firstData?.bworship ?? 0);
  }
}
