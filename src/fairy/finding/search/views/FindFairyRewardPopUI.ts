import { Language } from "@/core/text/Language";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";

/** The odds of the search, from the configuration value that it is opened with. */
export class FindFairyRewardPopUI extends DrawRewardPreviewPop {
  protected override initData(): void {
    this.title = Language.getString("ff_22");
    super.initData();
  }
}
