/*
 * Renders one reward step of a ranking as a list row: the place or range it covers, the holder or
 * a button to the holders, and the goods it pays. For a new step, `dataChanged` looks up the
 * holder in `rankVo`, picks the skin state, has `updateView` fill the parts and then starts the
 * entrance tween. `rankVo` is set before `updateView` runs, so overrides can read it there.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, group, type PartsOf, skin } from "@/engine";
import type { Rewards } from "@/widgets/items/RewardStrip";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { titleView } from "@/widgets/names/BaseAppellView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, highlightPlate, rowPlate, smallQuietButton, spacing } from "@/widgets/theme";
import { personHead } from "../../people/personHead";
import { areaOf, type RankStep, type RankVO } from "../RankVO";
import { type PlaceTexts, rankModeOf } from "../rankModes";
import { BaseRankAreaPop } from "./BaseRankAreaPop";
import { nameLine } from "./NameLine";
import { placeMark } from "./PlaceMark";
import { badgeOf, placeTexts } from "./placeTexts";

const REWARDS = { size: 54, width: 178 } as const;

const TITLE = { width: 120, height: 24, scale: 0.66 } as const;
/** The finest titles, which move, have a crest. */
const CREST_HEIGHT = 16;

/**
 * Parts for a single holder and `lockBtn` for a range share the `holder` column; `updateView`
 * shows one kind or the other.
 */
const tierSkin = skin("BaseRankTierItem", () => {
  const place = placeMark();
  const head = personHead({ size: 44 });
  const rankName = nameLine();
  const noteTxt = caption({ overflow: "shrink", wordWrap: false });
  const score = caption({ textColor: colors.textGold });
  const appellView = titleView({ horizontalCenter: 0, verticalCenter: 5, scaleX: TITLE.scale, scaleY: TITLE.scale });
  const titleGroup = group(
    { width: TITLE.width, height: TITLE.height, alignSelf: "start", visible: false },
    appellView,
  );
  const lockBtn = smallQuietButton("rank_places");
  const itemDatas = rewardStrip({ ...REWARDS, justify: "end" });
  const holder = column({ flex: 1, gap: 2 }, rankName, noteTxt, titleGroup, score, lockBtn);
  const mainGroup = rowPlate({ gap: spacing.sm, padding: [6, spacing.sm] }, place, head, holder, itemDatas);
  return {
    root: mainGroup,
    parts: { mainGroup, holder, place, head, rankName, noteTxt, titleGroup, appellView, score, lockBtn, itemDatas },
    states: { first: [highlightPlate(mainGroup)] },
  };
});

/** A reward step: who holds its place, or the way to those who hold its places, and what they earn. */
export class BaseRankTierItem extends BaseItemRenderer<RankStep, PartsOf<typeof tierSkin>> {
  protected rankVo: RankVO | undefined;
  private readonly motion = new BaseListTween();

  constructor() {
    super(tierSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.lockBtn, this.__rankPopHandler);
  }

  protected override dataChanged(step: RankStep): void {
    // Places count from 1 and `si` to `ei` is inclusive. A step 2 to 2 takes its holder from
    // `list[1]`, while 4 to 10 has none. `rankVo` also stays undefined while the list is absent or
    // too short to reach the place.
    const isOne = step.si === step.ei;
    this.rankVo = isOne ? step.vo.list?.[step.si - 1] : undefined;
    this.currentState = step.ei === 1 ? "first" : "";
    this.updateView(step, isOne);
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
  }

  /** Hook: a mode with words of its own adds to this. */
  protected updateView(step: RankStep, isOne: boolean): void {
    const { place, head, rankName, noteTxt, titleGroup, appellView, score, lockBtn, itemDatas } = this.parts;
    // The second argument lets `placeTexts` tell a vacant place from a list that has not come yet.
    const texts = stepTexts(step.vo.type, placeTexts(this.rankVo, step.vo.list !== undefined));
    place.area = areaOf(step);
    head.visible = Boolean(this.rankVo?.uid);
    // Without an entry the previous player stays in the head, which does no harm as the line above
    // has hidden it.
    if (this.rankVo) head.player = this.rankVo;
    rankName.visible = isOne;
    rankName.show(texts.name, badgeOf(this.rankVo));
    noteTxt.set({ text: texts.note, visible: isOne && texts.note !== "" });
    // Titles are indexed by place like the list, so place 1 reads `titles[0]`; a range shows none.
    const title = isOne ? rankModeOf(step.vo.type)?.titles?.[step.si - 1] : undefined;
    const hasCrest = title !== undefined && App.player.isEffectAppell(title);
    // A title with a crest raises the group from 24 to 40, and the score below gives way to a
    // title.
    titleGroup.set({ visible: title !== undefined, height: TITLE.height + (hasCrest ? CREST_HEIGHT : 0) });
    appellView.setData(title);
    score.set({ text: texts.score, visible: isOne && !title && texts.score !== "" });
    lockBtn.visible = !isOne;
    itemDatas.goods = this.rewardsOf(step);
    // This looks at the start of the step and the highlight at its end, so a step 1 to 3 shines
    // but is not highlighted.
    itemDatas.shines = step.si === 1;
  }

  /** Hook: the rewards of an activity's tier come from the activity. */
  protected rewardsOf({ vo, si }: RankStep): Rewards {
    // The first place of a step stands for the whole step: 4 to 10 is looked up by 4.
    return App.rank.getRewardList(vo.type, si);
  }

  protected __rankPopHandler(): void {
    if (!this.data) return;
    // The pop-up is handed the places but not their type, so the type is left on `App.rank` before
    // it opens.
    App.rank.rankType = this.data.vo.type;
    App.ui.popup(null, BaseRankAreaPop, null, App.rank.placesIn(areaOf(this.data)));
  }
}

/** A step has no columns. Where it shows the power as well, both figures so need their headings. */
function stepTexts(type: string | number, texts: PlaceTexts): PlaceTexts {
  const mode = rankModeOf(type);
  // A note keeps its line, and the texts then pass through unchanged. Only when it is empty, and
  // both the mode and the entry have a power, does the power take the note's place.
  if (texts.note || !texts.power || !mode?.power) return texts;
  const headed = (key: string, figure: string) => `${Language.getString(key)} ${figure}`;
  return { ...texts, note: headed(mode.power, texts.power), score: headed(mode.score, texts.score) };
}
