/*
 * Builds the page of one ranking and keeps it up to date. `initData` settles what depends on the
 * mode alone, such as which of the two lists is visible, and binds the events; `updateView` then
 * redraws the rest from `App.rank`, once at the start and again at each `RANK_UPDATE_DATA`.
 * `pageShown` requests the list anew. Until a record is there, the page shows an unknown first
 * place and no places below. Subclasses adapt it through the hooks and the row class given to the
 * constructor.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { ClaimState } from "@/widgets/kit/claimState";
import { caption, page, smallPrimaryButton, spacing } from "@/widgets/theme";
import { RankGHSJPop } from "../frame/RankGHSJPop";
import { RankMsgProxy } from "../RankMsgProxy";
import type { RankType } from "../RankType";
import type { RankRecord, RankVO } from "../RankVO";
import { rankModeOf } from "../rankModes";
import { renewWithPeriod } from "../renewWithPeriod";
import { gloriousDeeds } from "../rules";
import { BaseRankGetRewradView } from "./BaseRankGetRewradView";
import { BaseRankTierItem } from "./BaseRankTierItem";
import { firstPlace } from "./FirstPlace";
import { ownLine } from "./OwnLine";
import { LastRankPopItem } from "./placeRows";
import { badgeOf, guildOfFirst } from "./placeTexts";
import { showPeriodEnd } from "./showPeriodEnd";

/**
 * A function rather than a finished skin, because the row class of the reward steps differs
 * between pages.
 */
const worldRankSkin = (TierItem: typeof BaseRankTierItem) =>
  skin("WorldRankView", () => {
    const first = firstPlace({ horizontalCenter: 0, top: 0 });
    const globalImg = image("core_json.core_rank_global_png", { left: 0, top: 0 });
    const lastBtn = smallPrimaryButton("rank_last", { right: 0, top: 0 });
    const tiers = list({ renderer: TierItem, gap: spacing.xs });
    const places = list({ renderer: LastRankPopItem, gap: spacing.xs });
    const timeTxt = countdown();
    const own = ownLine();
    const noteTxt = caption({ textAlign: "center", visible: false });
    const stageBtn = awardBox({ right: 0, top: 50, visible: false });
    const stage = group({ height: 372 }, first, globalImg, lastBtn, stageBtn);
    return {
      root: page(
        { gap: spacing.sm },
        stage,
        noteTxt,
        scroller(tiers).set({ flex: 1 }),
        scroller(places).set({ flex: 1 }),
        row(spacer(), timeTxt, spacer()),
        own,
      ),
      parts: { stage, first, globalImg, lastBtn, stageBtn, noteTxt, tiers, places, timeTxt, own },
    };
  });

/**
 * The page of any list: its first place, then the reward steps, or the places below where nothing is paid. What waits
 * from the last period shows by itself.
 */
export class WorldRankView extends BaseUI<PartsOf<ReturnType<typeof worldRankSkin>>> {
  /** @param TierItem The rows of the reward steps. */
  constructor(
    protected readonly rankType: RankType,
    TierItem = BaseRankTierItem,
  ) {
    super("WorldRankView", worldRankSkin(TierItem));
  }

  /** Asks anew each time, as players come here to see what their latest deeds have brought. */
  pageShown(): void {
    const { rank } = App;
    // The type is set before the request and before any pop-up, as `App.rank` holds one current
    // type that other views set too.
    rank.rankType = this.rankType;
    RankMsgProxy.getRankList(this.rankType);
    if (rank.getIsNeedOpen(this.rankType)) this.showLastPeriod();
  }

  protected override initData(): void {
    const { globalImg, lastBtn, tiers, places, timeTxt } = this.parts;
    const mode = rankModeOf(this.rankType);
    globalImg.visible = mode?.isGlobal === true;
    const isRewarded = mode?.rewards !== undefined;
    // The parent is switched and not the list itself, since the scroller around it holds the
    // flexible space. Exactly one of the two is visible.
    tiers.parent?.set({ visible: isRewarded });
    places.parent?.set({ visible: !isRewarded });
    bindRedPoint(lastBtn, () => App.rank.getIsNeedOpen(this.rankType), [GEvent.RANK_LAST_PLACES]);
    this.onTap(lastBtn, this.showLastPeriod);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateView);
    renewWithPeriod(this, this.rankType);
    showPeriodEnd(timeTxt, this.rankType);
    this.initStages();
    this.updateView();
  }

  /**
   * An arrow function, because `initStages` calls it without an object and `this` would otherwise
   * be lost.
   */
  private readonly openDeeds = (): void => {
    App.ui.popup(null, RankGHSJPop, null, this.rankType);
  };

  private initStages(): void {
    const { stageBtn } = this.parts;
    const { openStages = this.openDeeds, redDot } = rankModeOf(this.rankType) ?? {};
    // A mode with its own `openStages` always has the button; with the fallback it appears only if
    // the type has deeds to list.
    stageBtn.visible = openStages !== this.openDeeds || gloriousDeeds(this.rankType).length > 0;
    this.onTap(stageBtn, () => openStages());
    const update = () => stageBtn.set({ state: redDot?.check() ? ClaimState.Claimable : ClaimState.Unreached });
    this.refreshOn(redDot?.events ?? [], update);
    // The events report only later changes, so the state is set once by hand.
    update();
  }

  private updateView(): void {
    const { noteTxt, tiers, places, own, lastBtn } = this.parts;
    const { rewards, once } = rankModeOf(this.rankType) ?? {};
    // The button needs an earlier period to look back on, rewards that were paid, and a mode that
    // is not marked `once`.
    lastBtn.visible = App.rank.getLastIndex(this.rankType) > 0 && rewards !== undefined && !once;
    const record = App.rank.getData(this.rankType);
    const note = this.noteOf(record);
    noteTxt.set({ richText: note, visible: note !== "" });
    const [leader, ...others] = record?.list ?? [];
    this.showFirst(leader);
    tiers.items = App.rank.getRankSteps(this.rankType);
    // The leader is shown on the stage, so the rows begin at place 2 and the first empty place is
    // `others.length + 2`. With three entries, two are rows and the empty ones start at 4. Without
    // a record nothing is listed, as no place is known to be vacant.
    places.items = record ? [...others, ...this.emptyPlaces(others.length + 2)] : [];
    own.show(this.rankType, record);
  }

  private emptyPlaces(first: number): RankVO[] {
    // With 10 places and `first` 4 this gives 7, for places 4 to 10. A list longer than the mode's
    // places would give a negative count, hence the floor of 0.
    const count = Math.max(0, (rankModeOf(this.rankType)?.places ?? 0) + 1 - first);
    return sequence(count, first).map((rank) => ({ type: this.rankType, rank, score: 0 }));
  }

  /** Hook: a mode may show more of the first place. */
  protected showFirst(leader: RankVO | undefined): void {
    const mode = rankModeOf(this.rankType);
    const caption = Language.getString(mode?.score ?? "");
    // What the rows tell in words of their own, the first place tells alike.
    const words = leader && (mode?.texts?.(leader).score ?? mode?.scoreText?.(leader.score));
    // Words go into the caption, and the empty score then hides the digits; without words the
    // caption is just the heading and the digits carry the score.
    this.parts.first.show(leader, {
      title: App.rank.getAppellIdByType(this.rankType),
      caption: words ? `${caption} ${words}` : caption,
      score: words ? "" : StringUtil.formatNumber_7(leader?.score),
      partner: leader && mode?.partner?.(leader),
      speech: this.speechOf(App.rank.getData(this.rankType)),
      linesKey: mode?.speech,
      badge: badgeOf(leader),
      guild: leader && guildOfFirst(leader),
      isKnown: App.rank.getData(this.rankType) !== undefined,
    });
  }

  /** Hook: what the first player says instead of boasting. */
  protected speechOf(_record: RankRecord | undefined): string | undefined {
    // Undefined leaves the choice of a line to `FirstPlace`, which draws one at random.
    return undefined;
  }

  /** Hook: rich text above the steps, such as how to climb. */
  protected noteOf(record: RankRecord | undefined): string {
    // The hint is only for those without a place: it stays empty until the record is there, and
    // again once the player has an `order`.
    return !record || record.order ? "" : (rankModeOf(this.rankType)?.limit?.() ?? "");
  }

  protected showLastPeriod(): void {
    App.ui.popup(null, BaseRankGetRewradView, null, this.rankType);
  }
}
