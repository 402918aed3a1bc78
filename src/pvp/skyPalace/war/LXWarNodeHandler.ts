/*
 * A tower unit that tells its camp from its node type and keeps shouting. showComplete starts the
 * first wait, and each shout then sets up the next.
 */
import { MonsterPopAction } from "@/battle/pops/MonsterPopAction";
import { MonsterNodeHandler } from "@/battle/units/MonsterNodeHandler";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";
import { GMath } from "@/core/utils/GMath";
import { random } from "@/engine";
import { campOfTower } from "./battlefield";

const FIRST_SHOUT_MS = [5000, 10_000] as const;
const NEXT_SHOUT_MS = [10_000, 30_000] as const;

/** A tower. Its garrison shouts from time to time. */
export class LXWarNodeHandler extends MonsterNodeHandler {
  get camp(): number {
    return campOfTower(this.data.nodeType);
  }

  chatPop(text: string): void {
    // Created at the first call and then reused; an empty text creates it too but shows nothing.
    this._popAction ??= MonsterPopAction.create(this.avatar, this.data);
    if (text) this._popAction.popChatMsg(text);
  }

  protected override showComplete(): void {
    super.showComplete();
    this.shoutLater(FIRST_SHOUT_MS);
  }

  private shoutLater([least, most]: readonly [number, number]): void {
    // A new random wait is drawn each time, 5 to 10 seconds at first and 10 to 30 after that, so
    // the towers don't all shout in step.
    this.after(GMath.randomInt(least, most), () => {
      this.chatPop(random.pick(Language.getString("lxw37").split(ComConst.SPL2)) ?? "");
      this.shoutLater(NEXT_SHOUT_MS);
    });
  }
}
