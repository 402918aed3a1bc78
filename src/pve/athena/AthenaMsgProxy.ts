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

  rename(name: string): void {
    App.socket.sendArgs(PlaneRequest.nameGoddess, GoddessOp.Name, name);
  },
};
