import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PopGroup } from "@/widgets/frame/PopGroup";
import type { OwnLine } from "../kit/OwnLine";
import type { LoginPlace } from "../protocol";

const LEADERS = 3;

/** The leaders of a list, who greet the player after login. The two layouts say how they stand. */
export abstract class LoginRankPop<P extends { frameGroup: PopGroup; own: OwnLine }> extends BasePopFrame<P> {
  private key = "";

  override preData(key: string): void {
    this.key = key;
  }

  protected override initData(): void {
    const { frameGroup, own } = this.parts;
    const places = App.rank.getLoginRank(this.key) ?? [];
    const me = places.find((place) => place.me);
    frameGroup.title = Language.getString(`rankpop_${this.key}`);
    own.visible = me !== undefined;
    if (me) own.show(me.type ?? "", { order: me.r, score: me.s ?? 0 });
    this.showPlaces(places.filter(({ r }) => r <= LEADERS).sort((a, b) => a.r - b.r));
  }

  /** @param places The first ones. */
  protected abstract showPlaces(places: readonly LoginPlace[]): void;
}
