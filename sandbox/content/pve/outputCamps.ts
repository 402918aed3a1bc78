import { defineContent } from "../build/defineContent";

/** What all camps share that put out goods once they are cleared. */
export default defineContent({
  config: { GSE_SWEEP_FLOOR: "4", CHALLENGE_KO_CAP: "1.5" },
  texts: {
    output_camp_treasure: "镇守之宝",
    output_camp_gathered: "已积攒",
    output_camp_nothing: "暂无收益",
    output_camp_per_cycle: "每2小时产出",
    output_camp_next: "下次产出：{}",
    output_camp_left: "今日剩余挑战：{}",
    output_camp_again: "{}后恢复",
    timeplay20: "通关后产出",
    timeplay21: "已积攒{}，最多{}",
  },
});
