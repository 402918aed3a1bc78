import { LotterySkgmRankStagePop } from "@/draw/luck/views/DrawGiftPop";

/** What the treasury gives to whoever has opened it often. */
export class LingXiaoStagePop extends LotterySkgmRankStagePop {
  constructor() {
    super("LingXiaoStagePop", { title: "lx_stages", note: "lx_stages_note", row: "lx_stage" });
  }
}
