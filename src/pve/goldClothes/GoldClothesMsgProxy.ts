/*
 * Sends the changes to the gold clothes as PlaneRequest.clothes messages, in which a ClothesOp
 * comes first and picks the operation. Nothing is tested or returned here, so callers have to
 * check costs and repeated taps beforehand.
 */
import { App } from "@/core/App";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ClothesOp, PlaneRequest } from "../godsPlane/protocol";
import { CLOTHES_SUIT } from "../godsPlane/rules/clothes";

/** The requests of Athena's gold clothes. */
export class GoldClothesMsgProxy extends MessageProxy {
  static raisePart(part: number): void {
    App.socket.sendArgs(PlaneRequest.clothes, ClothesOp.Part, part);
  }

  static raiseAll(): void {
    App.socket.sendArgs(PlaneRequest.clothes, ClothesOp.AllParts, CLOTHES_SUIT);
  }

  static raiseSuit(): void {
    App.socket.sendArgs(PlaneRequest.clothes, ClothesOp.Suit, CLOTHES_SUIT);
  }

  /** Asks for new blessings to choose from. */
  static refresh(part: number, slot: number): void {
    App.socket.sendArgs(PlaneRequest.clothes, ClothesOp.Refresh, part, slot);
  }

  /**
   * The slot counts from 1, and attr is the attribute id of the offer taken.
   */
  static bless(part: number, slot: number, attr: number): void {
    App.socket.sendArgs(PlaneRequest.clothes, ClothesOp.Bless, part, slot, attr);
  }
}
