/*
 * Carries traffic between the server and the marriage walls. Pushes are written into App.cp first
 * and announced by an event afterwards, so views that redraw on the event read the new state.
 * Results of posting and proposing become tips through two tables of text keys. The static senders
 * only put a request on the socket and return nothing; what comes of it arrives later as a push.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PostResult, ProposeResult, type Wall, WallPush, WallRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    CP_WALL_UADATAINFO: [];
    CP_CROSS_WALL_UADATAINFO: [];
    /** The player's own post hangs somewhere, or has gone. */
    CP_OWN_POST: [];
    /** The player has proposed, or heard what became of it. */
    CP_PROPOSED: [];
  }
}

const POST_TEXTS: Readonly<Record<number, string>> = {
  [PostResult.Posted]: "Cp9",
  [PostResult.Married]: "Cp11",
  [PostResult.HasPost]: "Cp20",
  [PostResult.NoGift]: "Cp22",
  [PostResult.Empty]: "CP43",
  [PostResult.BadWords]: "CP72",
  [PostResult.WrongGift]: "CP58",
  [PostResult.TooSoon]: "CP71",
};

/**
 * Kept apart from POST_TEXTS because the same number means different things: -3 is a missing gift
 * when posting, but a vanished post when proposing.
 */
const PROPOSE_TEXTS: Readonly<Record<number, string>> = {
  [ProposeResult.Sent]: "CP41",
  [ProposeResult.Married]: "CP62",
  [ProposeResult.OtherMarried]: "CP37",
  [ProposeResult.PostGone]: "CP38",
  [ProposeResult.AlreadySent]: "CP39",
  [ProposeResult.TooMany]: "CP40",
  [ProposeResult.OwnPost]: "CP61",
  [ProposeResult.NoGift]: "Cp92",
  [ProposeResult.NotOpen]: "Cp109",
  [ProposeResult.Accepted]: "Cp106",
  [ProposeResult.Declined]: "Cp107",
  [ProposeResult.TurnedDown]: "Cp108",
  [ProposeResult.GiftGone]: "Cp110",
  [ProposeResult.TooSoon]: "Cp111",
};

/**
 * A code that is not in the table passes in silence, so a new result needs an entry here before
 * the player is told of it.
 */
function tell(texts: Readonly<Record<number, string>>, result: number): void {
  const key = texts[result];
  if (key) showTip(key);
}

/** Keeps the walls current, and sends what is done there. */
export class CpWallMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { cp } = App;
    // The order matters: a page without a list makes setLocalWall throw before it assigns
    // anything, and then the event is not sent either. The cross wall works the same way.
    this.listen(WallPush.local, (page) => {
      cp.setLocalWall(page);
      DispatcherManager.dispatch(GEvent.CP_WALL_UADATAINFO);
    });
    this.listen(WallPush.cross, (page) => {
      cp.setCrossWall(page);
      DispatcherManager.dispatch(GEvent.CP_CROSS_WALL_UADATAINFO);
    });
    for (const posted of [WallPush.localPosted, WallPush.crossPosted]) {
      this.listen(posted, ({ result }) => tell(POST_TEXTS, result));
    }
    // Replaces the whole record and sends no event. A view that redraws on CP_PROPOSED shows the
    // new record at once only if this push came before that one.
    this.listen(WallPush.courted, (courted) => {
      cp.courted = courted;
    });
    this.listen(WallPush.ownPost, (ownPost) => {
      // Copies the fields by name, so those of OwnPost must be called as in the wall state, where
      // hasPost reads them.
      Object.assign(cp, ownPost);
      DispatcherManager.dispatch(GEvent.CP_OWN_POST);
    });
    this.listen(WallPush.proposed, ({ result }) => {
      tell(PROPOSE_TEXTS, result);
      DispatcherManager.dispatch(GEvent.CP_PROPOSED);
    });
  }

  static sendPage(wall: Wall, page: number): void {
    App.socket.sendArgs(WallRequest.page, wall, page);
  }

  static sendPost(wall: Wall, gift: number, content: string): void {
    App.socket.sendArgs(WallRequest.post, wall, gift, content);
  }

  static sendWithdraw(): void {
    App.socket.sendArgs(WallRequest.withdraw);
  }

  static sendCry(): void {
    App.socket.sendArgs(WallRequest.cry);
  }

  static sendPropose(postId: number, gift: number): void {
    App.socket.sendArgs(WallRequest.propose, postId, gift);
  }

  static sendInvite(uid: number, gift: number): void {
    App.socket.sendArgs(WallRequest.invite, uid, gift);
  }

  /**
   * The request takes a number, so true goes out as 1 and false as 0.
   */
  static sendAnswer(uid: number, accepts: boolean): void {
    App.socket.sendArgs(WallRequest.answer, uid, accepts ? 1 : 0);
  }
}
