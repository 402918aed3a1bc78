import { App } from "@/core/App";
import { GoddessOp, PlaneRequest } from "../godsPlane/protocol";

/** What the player does for a goddess. The answers are pushes of the plane. */
export const AthenaMsgProxy = {
  activate(switchId: number): void {
    App.socket.sendArgs(PlaneRequest.activateGoddess, GoddessOp.Activate, switchId);
  },

  giveGift(goddess: number, goods: number): void {
    App.socket.sendArgs(PlaneRequest.giveGift, GoddessOp.Give, goddess, goods);
  },

  /** Raises a sign, or the skill of all signs. */
  raiseStarSign(op: number, sonType: number): void {
    App.socket.sendArgs(PlaneRequest.starSign, op, sonType);
  },

  rename(name: string): void {
    App.socket.sendArgs(PlaneRequest.nameGoddess, GoddessOp.Name, name);
  },
};
