import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import { DrawEventModel } from "../drawEvent/DrawEventModel";
import { SECRET_AREA } from "./protocol";
import { type GreatBoxes, greatBoxes } from "./rules";

/** The secret area and its boxes (`App.sa`). */
export class SecretAreaManager extends DrawEventModel {
  /** All that the boxes have held since the game began. */
  rewardArr: GoodsAmount[] = [];
  /** Whether one box after another is opened by itself. */
  isAuto = false;

  static get instance(): SecretAreaManager {
    return singleton(SecretAreaManager);
  }

  constructor() {
    super(SECRET_AREA);
  }

  get greatBoxes(): GreatBoxes {
    return greatBoxes(this.activityOf("draw")?.actData ?? { p1: 0, p3: 0 });
  }

  /** Which of the rounds that take turns is on, from 1: each has its own prizes. */
  getCurrRound(): number {
    return this.activityOf("draw")?.p1 ?? 0;
  }

  /** Answers what the boxes of a draw have held. */
  collect({ i }: DrawResult): GoodsAmount[] {
    const prizes = i.map(parsePrize);
    this.rewardArr = mergeGoods([...this.rewardArr, ...prizes]);
    return prizes;
  }
}
