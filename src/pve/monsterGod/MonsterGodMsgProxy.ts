/*
 * Hands the server's monster god entry push to the handler in campLinks, and keeps no state
 * itself.
 */
import { MessageProxy } from "@/core/net/MessageProxy";
import { __enterMonsterGodHanlder } from "@/social/chat/campLinks";
import { CampaignPush } from "../campaign/protocol";

export class MonsterGodMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CampaignPush.monsterGodEntry, __enterMonsterGodHanlder);
  }
}
