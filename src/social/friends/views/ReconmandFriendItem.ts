/*
 * A row for a recommended person, whose add button befriends from the Recommended list.
 * SET_TWEEN_FIRST for that list marks the entrance as first again, ahead of a new set of people.
 */
import { GEvent } from "@/core/events/GEvent";
import { befriend } from "../friendOptions";
import { FriendList } from "../protocol";
import { StrangerItem } from "./StrangerItem";

/** Somebody whom the player may want to know. */
export class ReconmandFriendItem extends StrangerItem {
  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.SET_TWEEN_FIRST, (pageType) => {
      if (pageType === FriendList.Recommended) this.entrance.isFirst = true;
    });
  }

  protected add(uid: number): void {
    befriend(uid, FriendList.Recommended);
  }
}
