import { GEvent } from "@/core/events/GEvent";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import type { PersonCard } from "../../people/PersonCard";
import { befriend } from "../friendOptions";
import { FriendList } from "../protocol";
import { PersonItem } from "./PersonItem";

const LAST_SLIDING = 5;

/** Somebody whom the player may want to know. */
export class ReconmandFriendItem extends PersonItem {
  private readonly entrance = new BaseListTween(LAST_SLIDING);

  protected override initView(): void {
    super.initView();
    this.parts.addBtn.visible = true;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.own(() => this.entrance.dispose());
    this.onTap(this.parts.addBtn, () => this.data && befriend(this.data.uid, FriendList.Recommended));
    this.addGevent(GEvent.SET_TWEEN_FIRST, (pageType) => {
      if (pageType === FriendList.Recommended) this.entrance.isFirst = true;
    });
  }

  protected override dataChanged(person: PersonCard): void {
    super.dataChanged(person);
    this.entrance.registerTarget(this, this.itemIndex);
    this.entrance.enterTween();
  }
}
