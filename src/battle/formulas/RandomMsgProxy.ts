import { MessageProxy } from "@/core/net/MessageProxy";
import { PlayerRandom } from "./PlayerRandom";
import { type RandomData, RandomPush } from "./protocol";

/** Receives the server's rolls. Each unit takes its list at its next synchronised attack. */
export class RandomMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(RandomPush.rolls, this.__mapRanUpdateHandler);
  }

  private __mapRanUpdateHandler(rolls: RandomData): void {
    PlayerRandom.ranVo = rolls;
  }
}
