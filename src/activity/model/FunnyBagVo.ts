import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { parseGoodsList } from "@/core/goods/goodsList";
import { clientJudge } from "./activityConditions";
import { hasTrait } from "./activityTraits";
import type { FunnyVo } from "./FunnyVo";
import { FunnyCondVo, type TierDefinition, TierStatus } from "./protocol";
import { firstUnmet } from "./rules";

/** One reward tier of an activity, with the player's progress in it. */
export class FunnyBagVo implements TierDefinition {
  id = 0;
  sort = 0;
  /** Rich text. */
  bagTitle = "";
  conditionList: FunnyCondVo[] = [];
  rewardList: TierDefinition["rewardList"] = [];
  haveGet = 0;
  totalGet = 0;
  haveFinish = 0;
  totalFinish = 0;
  status: TierStatus = TierStatus.Unmet;
  /** Online-time tiers: the seconds counted up to the model's stamp. */
  p1 = 0;

  readonly #activity: FunnyVo;

  constructor(activity: FunnyVo) {
    this.#activity = activity;
  }

  get activity(): FunnyVo {
    return this.#activity;
  }

  get funnyType(): number {
    return this.#activity.type;
  }

  get rewardGoodsList(): GoodsInfo[] {
    return GoodsInfo.listOf(this.rewardList.map(({ tempId, count }) => ({ tid: tempId, count })));
  }

  /** Field by field, as over a thousand of these come in one push after each login. */
  define({ id, sort, bagTitle, totalGet, totalFinish, rewardList, conditionList }: TierDefinition): this {
    this.id = id;
    this.sort = sort;
    this.bagTitle = bagTitle;
    this.totalGet = totalGet;
    this.totalFinish = totalFinish;
    this.rewardList = rewardList;
    this.conditionList = conditionList.map((condition) => Object.assign(new FunnyCondVo(), condition));
    return this;
  }

  getConditionInfo(): FunnyCondVo | undefined {
    return this.conditionList[0];
  }

  /** The goods that one claim consumes. */
  getConditionGoods(): GoodsInfo[] {
    if (!hasTrait(this.funnyType, "collection")) return [];
    return GoodsInfo.listOf(parseGoodsList(this.getConditionInfo()?.p7));
  }

  /** Whether the tier's extra conditions hold. */
  getP8IsReach(): boolean {
    return !firstUnmet(this.getConditionInfo()?.p8 ?? "", clientJudge, this.#activity.actData.p1);
  }
}
