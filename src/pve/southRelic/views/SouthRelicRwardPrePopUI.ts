/*
 * Previews what a boss of a given grade pays, one row for the owner and one for each rewarded
 * place. The opener passes the grade through preData, and initData turns it into rows of grade and
 * index. Each row then looks up its own goods from these two numbers and the type of the running
 * activity.
 */
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sequence } from "@/core/utils/lists";
import { list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, highlightPlate, ONE_LINE, rowPlate, spacing, title } from "@/widgets/theme";
import { rewardKey, rewardRanks } from "../rules";
import { RelicBossStage } from "./RelicBossStage";
import { SouthRelicGoodItemRenderer } from "./SouthRelicGoodItemRenderer";

/**
 * Both the index of the owner's row and the number at which the sequence of rows starts.
 */
const OWNER = 1;
const STAGE_HEIGHT = 230;

const rowSkin = skin("SouthRelicRewardItem", () => {
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", width: 130 });
  const rewards = list({ renderer: SouthRelicGoodItemRenderer, horizontal: true, gap: spacing.xs });
  const root = rowPlate({ padding: [6, spacing.md] }, nameTxt, rewards);
  return { root, parts: { nameTxt, rewards }, states: { owner: [highlightPlate(root)] } };
});

interface RewardRow {
  grade: number;
  /** 1 for the boss's owner, and then the places by damage. */
  index: number;
}

class SouthRelicRewardPreItem extends BaseItemRenderer<RewardRow, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ grade, index }: RewardRow): void {
    const { nameTxt, rewards } = this.parts;
    // The type is part of the reward key, so the same grade and index can pay differently in
    // another activity. Without an activity 0 is used.
    const event = App.funny.southRelicVo?.type ?? 0;
    // Rows may be given new data, so the plain state has to be set as well, or the owner's
    // highlight would remain.
    this.currentState = index === OWNER ? "owner" : "";
    // The owner has a text of its own, and the places use numbered keys: index 2 reads
    // southrelic35_2.
    nameTxt.text = Language.getString(index === OWNER ? "southrelic_owner" : `southrelic35_${index}`);
    rewards.items = GoodsInfo.listOf(previewGoods(rewardKey(event, grade, index)));
  }
}

const previewSkin = skin("SouthRelicRwardPrePopUI", () => {
  const stage = new RelicBossStage().set({ height: STAGE_HEIGHT });
  const titleTxt = title(ONE_LINE);
  const rows = list({ renderer: SouthRelicRewardPreItem, gap: spacing.xs });
  const frameGroup = popGroup("public107", stage, titleTxt, rows);
  return { root: frameGroup, parts: { frameGroup, stage, titleTxt, rows } };
});

/** What a boss of some grade gives its owner, and those who hurt it most. */
export class SouthRelicRwardPrePopUI extends BasePopFrame<PartsOf<typeof previewSkin>> {
  /**
   * Stands until preData replaces it, which must happen before initData reads it.
   */
  private grade = 1;

  constructor() {
    super("SouthRelicRwardPrePopUI", previewSkin);
  }

  override preData(grade: number): void {
    this.grade = grade;
  }

  protected override initData(): void {
    const { grade } = this;
    const { stage, titleTxt, rows } = this.parts;
    stage.camp = App.southRelic.getCurBossTemp() ?? {};
    titleTxt.text = App.southRelic.getBossTitle(grade);
    // One row more than there are ranks, because the owner comes first. Three ranks give the
    // indexes 1 to 4: 1 for the owner, and 2, 3 and 4 for the places.
    rows.items = sequence(rewardRanks().length + 1, OWNER).map((index) => ({ grade, index }));
  }
}
