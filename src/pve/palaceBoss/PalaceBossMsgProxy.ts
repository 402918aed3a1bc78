/*
 * Passes the campaign's palaceEntry pushes to __enterPalaceHandler, by a listener that addEvent
 * sets up.
 */
import { MessageProxy } from "@/core/net/MessageProxy";
import { __enterPalaceHandler } from "@/social/chat/campLinks";
import { CampaignPush } from "../campaign/protocol";

export class PalaceBossMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CampaignPush.palaceEntry, __enterPalaceHandler);
  }
}
