/*
 * Carries sword data between server and client. Pushes are mirrored into the star and exp records
 * of `App.ns` and announced by an event, while the static methods send the player's requests.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { NewSwordPush, NewSwordRequest, type SwordStars, SwordType } from "./protocol";

export class NewSwordMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Registered ahead of the mirror for the same push, because it compares the pushed stars with
    // those still stored. Once the mirror has written them, no sword would look new.
    this.listen(NewSwordPush.stars, (changes) => changes && this.showNewSwords(changes));
    this.mirror(NewSwordPush.stars, App.ns.starInfo, GEvent.NEW_SWORD_STAR);
    this.mirror(NewSwordPush.ups, App.ns.upInfo, GEvent.NEW_SWORD_UP);
  }

  private showNewSwords({ sword = {} }: Partial<SwordStars>): void {
    if (!App.common.showsChanges) return;
    for (const [son, star] of Object.entries(sword)) {
      // Pushed star 1 over a stored 0 shows the sword; star 2 over a stored 1 does not.
      const isNew = star > 0 && App.ns.getStarGrade(Number(son)) === 0;
      if (isNew) App.aqueue.addAction(ShowAvatarAction, SwordType.Star, Number(son), 1, SwordType.Star);
    }
  }

  /** Activates a sword or adds a star. */
  static upStar(sword: number): void {
    App.socket.sendArgs(NewSwordRequest.upStar, null, sword);
  }

  static partStar(sword: number, part: number): void {
    App.socket.sendArgs(NewSwordRequest.partStar, null, sword, part);
  }

  static upGrade(sword: number, count: number, item: number): void {
    // The message wants the item before the count, the reverse of this method's parameters.
    App.socket.sendArgs(NewSwordRequest.upGrade, null, sword, 0, item, count);
  }

  static partGrade(part: number): void {
    App.socket.sendArgs(NewSwordRequest.partGrade, null, part);
  }

  static swordFight(position: number, sword: number): void {
    App.socket.sendArgs(NewSwordRequest.swordFight, null, position, sword);
  }
}
