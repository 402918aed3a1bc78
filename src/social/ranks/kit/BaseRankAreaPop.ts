/*
 * Shows the holders of a range of places, the reward they share, the player's own line and a
 * button to the list's deeds. The caller hands over the places, but the type is kept in
 * App.rank.rankType, which other code can read and set too. What depends on the type alone is set
 * up once in initData; updateView renews the rows and the own line when list data arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { formatGoodsList } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { hint, linkButton, spacing } from "@/widgets/theme";
import { RankGHSJPop } from "../frame/RankGHSJPop";
import type { RankType } from "../RankType";
import { rankModeOf } from "../rankModes";
import { RANK_EVENTS, rankChecks } from "../redPoints";
import { gloriousDeeds } from "../rules";
import { ownLine } from "./OwnLine";
import { placeHeadings } from "./PlaceRow";
import { BaseRankPopItem } from "./placeRows";
import { showPeriodEnd } from "./showPeriodEnd";

const HEIGHT = 680;

const areaPopSkin = skin("BaseRankAreaPop", () => {
  const earnings = rewardStrip({ size: 48, justify: "end" }).set({ flex: 1 });
  const earningsGroup = row({ gap: spacing.sm }, hint("rank_place_earns"), earnings);
  // Left empty here, because the columns depend on the list, which is not known before initData.
  const headings = group();
  const itemGroup = list({ renderer: BaseRankPopItem, gap: spacing.xs });
  const own = ownLine();
  const timeTxt = countdown(undefined, { textAlign: "center" });
  const deedsBtn = linkButton("lx5", { alignSelf: "center" });
  const places = scroller(itemGroup);
  const frameGroup = popGroup(
    "rank84",
    { height: HEIGHT, gap: spacing.sm },
    earningsGroup,
    headings,
    places,
    own,
    timeTxt,
    deedsBtn,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, earnings, earningsGroup, headings, itemGroup, own, timeTxt, deedsBtn },
  };
});

/** Who holds the places of one reward step, and the way to the list's deeds. It shows whatever list it is opened with. */
export class BaseRankAreaPop extends BasePopFrame<PartsOf<typeof areaPopSkin>> {
  private places: readonly { rank: number }[] = [];

  constructor(id = "BaseRankAreaPop") {
    super(id, areaPopSkin);
  }

  /** @param places As `getRankDatasByIndex` of the rank model gives them. */
  override preData(places: readonly { rank: number }[], type: string | number = App.rank.rankType): void {
    // The places are kept as handed over and not looked up again, so the caller decides which are
    // shown.
    this.places = places;
    // A caller that leaves out the type gets the list that the model already points to.
    App.rank.rankType = type;
  }

  protected override initData(): void {
    const { frameGroup, earnings, earningsGroup, headings, timeTxt, deedsBtn } = this.parts;
    // Copied once, so the deeds button and its dot keep to this list even if App.rank.rankType is
    // changed later.
    const rankType = App.rank.rankType as RankType;
    const mode = rankModeOf(rankType);
    // A list without a rank mode keeps the title of the skin.
    if (mode) frameGroup.title = Language.getString(mode.title);
    headings.addChild(placeHeadings(rankType).set({ left: 0, right: 0 }));
    earnings.goods = this.sharedRewards(rankType);
    // When the places earn different things, or nothing, the whole line goes, caption included.
    earningsGroup.visible = earnings.goods.length > 0;
    showPeriodEnd(timeTxt, rankType);
    deedsBtn.visible = gloriousDeeds(rankType).length > 0;
    this.onTap(deedsBtn, () => App.ui.popup(null, RankGHSJPop, null, rankType));
    bindRedPoint(deedsBtn, () => rankChecks.checkGloriousRPByType(rankType), RANK_EVENTS);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateView);
    this.updateView();
  }

  /** What each of the places earns, if they are those of one step. */
  private sharedRewards(type: RankType): GoodsInfo[] {
    // Only the two ends are compared: for places 4 to 10 these are the rewards of 4 and 10. With
    // no places both ends ask for rank 0.
    const [first, last] = [this.places[0], this.places.at(-1)].map((place) =>
      App.rank.getRewardList(type, place?.rank ?? 0),
    );
    // Two separate arrays are never equal by ===, so their formatted forms are compared. Differing
    // ends give an empty list, which hides the line.
    return first && formatGoodsList(first) === formatGoodsList(last ?? []) ? first : [];
  }

  protected updateView(): void {
    this.parts.itemGroup.items = this.places;
    // Reads the type from the model each time, unlike the rest of the popup, which uses the copy
    // made in initData.
    this.parts.own.show(App.rank.rankType, App.rank.getRankData());
  }
}
