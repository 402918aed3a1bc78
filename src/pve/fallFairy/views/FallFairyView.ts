/*
 * Runs the main screen of the dungeon, where the player picks a difficulty and goes in alone or
 * with a team. initData fills the list and preselects a tile, showSelected turns the selection
 * into currTemp, and updateView draws foe, prizes, best result and pioneer from currTemp and
 * App.fallfairy.campInfo. Each FALLFAIRY_INFO repeats the drawing with fresh values. Both ways in
 * start from currTemp.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { mergeGoods } from "@/core/goods/goodsList";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, spacer, ticker } from "@/engine";
import { bindPackButton } from "@/role/suits/views/bindPackButton";
import { personHead } from "@/social/people/personHead";
import { randomLine } from "@/social/ranks/kit/FirstPlace";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  bodyText,
  caption,
  footer,
  glassPanel,
  helpButton,
  ONE_LINE,
  page,
  panel,
  plusButton,
  primaryButton,
  RED_DOT,
  roundButton,
  secondaryButton,
  sectionHeading,
  spacing,
  valueText,
} from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import { type CampTemp, CampType } from "../../campaign/camps";
import { CampConstType, CampTab } from "../../camps/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { foeStage } from "../../modes/floors/FoeStage";
import { offerChallenge } from "../buyChallenge";
import { dungeonChallenges } from "../challenges";
import { RunKind } from "../FallFairyManager";
import { FallFairyMsgProxy } from "../FallFairyMsgProxy";
import { isDifficultyOpen, openTeams } from "../openTeams";
import { FALL_FAIRY_TARGETS, FallFairyOp } from "../protocol";
import { challengesLeft, difficultyOf, dungeonPrice, layerLook, layerPrizes, TOP_LAYER } from "../rules";
import { FallFairyTypeItem } from "./FallFairyTypeItem";

/** On a young server the hardest difficulties stay out of sight, until somebody comes near them. */
const YOUNG_SERVER = { days: 20, difficulties: 4 };
const SCROLL_DELAY_MS = 50;
/**
 * How far the list scrolls per tile: the tile's own width of 119 and room for the gap. It has to
 * change along with either of them.
 */
const TYPE_WIDTH = 132;

const fallFairySkin = skin("FallFairyView", () => {
  const typeList = list({ renderer: FallFairyTypeItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const typeScroller = scroller({ height: 162, scrollPolicyV: "off" }, typeList);
  const head = personHead({ size: 44 });
  const nameTxt = bodyText(ONE_LINE);
  const bubble = new AvatarChatView2().set({ x: 214, y: -10, includeInLayout: false });
  const pioneer = glassPanel(
    { left: 0, top: 0, width: 190, padding: spacing.xs },
    row({ gap: spacing.sm }, head, column({ flex: 1, gap: 0 }, caption("fallf_first", ONE_LINE), nameTxt)),
  );
  const hitsNum = pictureNumber();
  const hitsGroup = glassPanel(
    { left: 0, top: 62, padding: [spacing.xs, spacing.sm] },
    row({ gap: spacing.xs }, caption("fallf_best", { wordWrap: false }), hitsNum),
  );
  const helpBtn = helpButton({ right: 0, top: 0 });
  const targetBtn = roundButton("fallfairy_json.ff_target_png", "mt_tab", { right: 0, top: 58 });
  const stage = foeStage(FILL);
  const scene = group({ flex: 1, alignSelf: "stretch" }, stage, pioneer, hitsGroup, bubble, helpBtn, targetBtn);
  const goodsList = rewardStrip({ size: 62 });
  const countTxt = valueText({ wordWrap: false });
  const addBtn = plusButton();
  const singleBtn = primaryButton("campaign116");
  const teamBtn = secondaryButton("campaign117");
  const root = page(
    { gap: spacing.sm },
    typeScroller,
    scene,
    panel(
      sectionHeading("challenge50"),
      goodsList,
      row({ gap: spacing.sm }, caption("fallf_desc"), spacer(), countTxt, addBtn),
    ),
    footer(teamBtn, singleBtn),
  );
  return {
    root,
    parts: {
      stage,
      typeList,
      typeScroller,
      pioneer,
      head,
      nameTxt,
      bubble,
      hitsGroup,
      hitsNum,
      helpBtn,
      targetBtn,
      goodsList,
      countTxt,
      addBtn,
      singleBtn,
      teamBtn,
    },
  };
});

/** The fall-fairy dungeon: its difficulties, and the ways in alone and with a team. */
export class FallFairyView extends BaseUI<PartsOf<typeof fallFairySkin>> {
  /**
   * Difficulties whose pioneer has already been introduced in this view. Going back to one of them
   * doesn't play the tween or change the line in the bubble again.
   */
  private readonly greeted = new Set<number>();
  /**
   * Stays undefined until a tile is selected, and for good if there are no camps, so whoever uses
   * it has to allow for that.
   */
  private currTemp: CampTemp | undefined;

  constructor() {
    super("FallFairyView", fallFairySkin);
    // Asked once on construction; a quality setting changed later doesn't alter a view that
    // already exists.
    if (App.gamesetting.isHigher(DisplayQuality.High)) this.parts.stage.addSeal();
  }

  pageShown(): void {
    DispatcherManager.dispatch(GEvent.TITLE_CHANGE, CampConstType.FALL_FLARY);
    // Somebody may have been the first at the top meanwhile.
    FallFairyMsgProxy.fallFairySend(FallFairyOp.Refresh);
  }

  protected override initEvent(): void {
    const { typeList, addBtn, singleBtn, teamBtn, helpBtn, targetBtn } = this.parts;
    this.onTap(addBtn, () => offerChallenge(dungeonChallenges, true));
    this.onTap(singleBtn, this.challengeAlone);
    this.onTap(teamBtn, this.findTeam);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "FALL_FAIRY"));
    bindPackButton(targetBtn, FALL_FAIRY_TARGETS);
    this.addEnginEvent(typeList, "change", this.showSelected);
    this.refreshOn([GEvent.FALLFAIRY_INFO], () => {
      // The tiles keep the same camps, but whether they are open depends on campInfo.diff. Nothing
      // in their own data changes, so they have to be told to redraw.
      for (const item of typeList.rows) item.redraw();
      this.updateView();
    });
  }

  protected override initData(): void {
    const { diff = 1 } = App.fallfairy.campInfo;
    // Sorting works in place, so a copy is sorted and the camps held by App.campaign keep their
    // order. The order matters here, because the selection below takes the position in the list
    // for the difficulty.
    const camps = [...App.campaign.getCampsByType(CampType.FallFairy)].sort(
      (a, b) => difficultyOf(a) - difficultyOf(b),
    );
    if (camps.length === 0) return;
    // Both conditions must hold for the list to be cut. On day 19 with diff 3 the player sees four
    // difficulties; on day 20, or once diff is 4, all of them show.
    const isYoung = DateUtil.openServerDay() < YOUNG_SERVER.days && diff < YOUNG_SERVER.difficulties;
    const { typeList, typeScroller } = this.parts;
    typeList.items = isYoung ? camps.slice(0, YOUNG_SERVER.difficulties) : camps;
    // Selects the highest open difficulty. A diff of 3 gives index 2; a diff of 7 in a list of 6
    // is held to the last tile, index 5.
    typeList.selectedIndex = Math.min(diff, typeList.items.length) - 1;
    // Handed to own, so that the timer doesn't outlive the view and scroll a list that is gone.
    this.own(
      ticker.after(SCROLL_DELAY_MS, () => {
        // Leaves the tile before the selected one in sight. Index 3 scrolls to 264, while index 0
        // would give -132 and is raised to 0.
        typeScroller.scrollH = Math.max(0, (typeList.selectedIndex - 1) * TYPE_WIDTH);
      }),
    );
    // Called directly, so that currTemp is set and the screen drawn whether or not the assignment
    // above fires a change. A second call does no harm, because greeted keeps the introduction
    // from playing twice.
    this.showSelected();
    if (App.gamesetting.tweenPlay) {
      for (const [index, item] of typeList.rows.entries()) TweenPlugin.showListItemTween(item, index);
    }
  }

  private showSelected(): void {
    const camp = this.parts.typeList.selectedItem;
    if (!camp) return;
    this.currTemp = camp;
    const difficulty = difficultyOf(camp);
    // Kept on the manager as well, so that the chosen difficulty can be read outside this view.
    App.fallfairy.currLevel = difficulty;
    if (!this.greeted.has(difficulty)) {
      this.greeted.add(difficulty);
      TweenPlugin.showTopToBtmTween(this.parts.pioneer);
      this.parts.bubble.setContent(randomLine());
    }
    this.updateView();
  }

  private updateView(): void {
    const { currTemp: camp } = this;
    // FALLFAIRY_INFO can arrive before anything is selected, and there is nothing to draw then.
    if (!camp) return;
    const { goodsList, countTxt, singleBtn, head, nameTxt, stage, hitsGroup, hitsNum } = this.parts;
    stage.show(layerLook(camp, TOP_LAYER));
    const { campInfo } = App.fallfairy;
    const left = challengesLeft(campInfo);
    // The best results are filed by difficulty, whereas the pioneers further down are filed by map
    // id. A missing entry counts as 0 and hides the panel.
    const best = campInfo.td?.[difficultyOf(camp)] ?? 0;
    hitsGroup.visible = best > 0;
    hitsNum.text = best;
    goodsList.goods = mergeGoods(layerPrizes(camp));
    countTxt.richText = Language.getString("campaign115", left > 0 ? Color.C : Color.D, left, campInfo.ic ?? 0);
    // The dot needs a challenge left, an open difficulty and the camp's conditions met. If one of
    // them fails, undefined takes away a dot from an earlier draw.
    singleBtn.icon = left > 0 && isDifficultyOpen(camp) && CondHelp.isReachByTemp(camp) ? RED_DOT : undefined;
    const pioneer = campInfo.first?.[camp.mapid];
    // Assigned even when there is no pioneer yet, so that the head of the difficulty shown before
    // doesn't stay next to the "rank10" text.
    head.player = pioneer ?? {};
    nameTxt.text = pioneer ? StringUtil.changeOverWidthTxt(100, pioneer.name, 16) : Language.getString("rank10");
  }

  private challengeAlone(): void {
    // The last check differs from the others: when no challenge is left it doesn't just refuse,
    // but hands over to offerEntry, where the player may buy one.
    enterCamp(this.currTemp, {
      checks: [
        usualChecks.canSwitch,
        usualChecks.reached,
        this.isOpen,
        { holds: () => App.fallfairy.getCurrCount() > 0, otherwise: this.offerEntry },
      ],
      // Marks the run as a solo one; the team's screen sets RunKind.Team in the same field before
      // it enters.
      prepare: () => {
        App.fallfairy.state = RunKind.Alone;
      },
      back: [UIConst.CAMPAIGN, CampTab.FallFairy],
    });
  }

  /**
   * Uses the same test as the red dot on the button, so the dot can't promise an entry that this
   * check would turn down.
   */
  private readonly isOpen = { holds: isDifficultyOpen, tip: () => ["fallf_closed"] as const };

  private readonly offerEntry = (): void => {
    // With a limit of 5 purchases, a bc of 4 still brings the offer, and 5 brings only the tip. A
    // missing bc counts as 0.
    if ((App.fallfairy.campInfo.bc ?? 0) >= dungeonPrice().purchases) showTip("boss4");
    else offerChallenge(dungeonChallenges, true);
  };

  private findTeam(): void {
    // Without a selected camp the tap does nothing.
    if (this.currTemp) openTeams(this.currTemp);
  }
}
