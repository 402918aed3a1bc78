import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";

/** Presents a card that loot has brought, once it covers nothing that the player is doing. */
export class FoundCardAction extends ShowAvatarAction {
  override readonly actionType = ActionType.OnMainScreen;
}
