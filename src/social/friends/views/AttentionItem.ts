import { FriendMsgProxy } from "../FriendMsgProxy";
import { FriendList } from "../protocol";
import { StrangerItem } from "./StrangerItem";

/** Somebody who has the player on their list. */
export class AttentionItem extends StrangerItem {
  protected add(uid: number): void {
    FriendMsgProxy.addFriend(FriendList.Attention, uid);
  }
}
