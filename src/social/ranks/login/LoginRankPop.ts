import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PopGroup } from "@/widgets/frame/PopGroup";
import type { LoginPlace } from "../protocol";

/** The leaders of a list, who greet the player after login. The two layouts say how they stand. */
export abstract class LoginRankPop<P extends { frameGroup: PopGroup }> extends BasePopFrame<P> {
  private key = "";

  override preData(key: string): void {
    this.key = key;
  }

  protected override initData(): void {
    this.parts.frameGroup.title = Language.getString(`rankpop_${this.key}`);
    this.showPlaces(App.rank.getLoginRank(this.key) ?? []);
  }

  protected abstract showPlaces(places: readonly LoginPlace[]): void;
}
