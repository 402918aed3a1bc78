/*
 * Sends the requests of the gods plane and keeps the records in App.godsplane in step with the
 * server. The static methods pass their arguments on unchanged and return nothing; what the server
 * changes comes in through the pushes mirrored in addEvent. Each mirror has the event that tells
 * listeners to read the records again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DialoguePush, PlanePush, PlaneRequest } from "./protocol";

export class GodsPlaneMsgProxy extends MessageProxy {
  /** Activates the plane, or one of its areas. */
  static sendOpenInfo(op: number, switchId: number): void {
    App.socket.sendArgs(PlaneRequest.open, op, switchId);
  }

  /**
   * Without a line, undefined goes out as the last argument.
   */
  static sendDialogueInfo(op: number, plotType: number, line?: number): void {
    App.socket.sendArgs(PlaneRequest.dialogue, op, plotType, line);
  }

  static sendUpAthenaWeapon(op: number, sonType: number): void {
    App.socket.sendArgs(PlaneRequest.weapon, op, sonType);
  }

  static reqAthenaDefend(op: number, value: number): void {
    App.socket.sendArgs(PlaneRequest.defend, op, value);
  }

  static reqZodiacUpgrade(op: number, sonType: number): void {
    App.socket.sendArgs(PlaneRequest.zodiac, op, sonType);
  }

  static reqPlanesAchv(op: number): void {
    App.socket.sendArgs(PlaneRequest.achievements, op);
  }

  protected override addEvent(): void {
    // The mirrors are given the record objects themselves, so both models must exist by now, and a
    // record replaced later by a new object would no longer be the one mirrored.
    const { godsplane, plotdialogue } = App;
    this.mirror(PlanePush.panel_info, godsplane.panel_info, GEvent.GODSPLANE_ACT_INFO);
    this.mirror(PlanePush.achvInfo, godsplane.achvInfo, GEvent.PLANES_ACHV);
    this.mirror(PlanePush.athenaActInfo, godsplane.athenaActInfo, GEvent.ATHENAACTINFO);
    this.mirror(PlanePush.athenaFavorInfo, godsplane.athenaFavorInfo, GEvent.ATHENAFAVORINFO);
    this.mirror(PlanePush.mazeInfo, godsplane.mazeInfo, GEvent.MINOTAOS_MAZE_UPDATE);
    this.mirror(PlanePush.athenaWeaponInfo, godsplane.athenaWeaponInfo, GEvent.ATHENAWEAPON_INFO);
    this.mirror(PlanePush.goldClothesInfo, godsplane.goldClothesInfo, GEvent.GOLDCLOTHES_INFO);
    this.mirror(PlanePush.starSignInfo, godsplane.starSignInfo, GEvent.STARSIGN_INFO);
    this.mirror(PlanePush.zodiacInfo, godsplane.zodiacInfo, GEvent.ZODIAC_UPDATE);
    // The dialogues belong to another model but share the event of the favour, so its listeners
    // hear of both.
    this.mirror(DialoguePush.dialogues, plotdialogue.dialogueInfo, GEvent.ATHENAFAVORINFO);
  }
}
