/*
 * Connects the server's messages about the road with the records in `App.fairyroad`. Pushes come
 * in through the mirrors, each tied to one record and the event that goes with it. The static
 * methods only send requests and change nothing locally, so callers have to wait for the push and
 * its event to see a result.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type RoadOp, RoadPush, RoadRequest } from "./protocol";

export class FairyRoadMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { fairyroad } = App;
    this.mirror(RoadPush.road, fairyroad.roadStepInfo, GEvent.FAIRY_ROAD_STEP);
    // Shares its event with the road record, because the verdict on advancing reads both.
    this.mirror(RoadPush.training, fairyroad.upstepInfo, GEvent.FAIRY_ROAD_STEP);
    this.mirror(RoadPush.bodySkills, fairyroad.skillInfo, GEvent.FAIRY_ROAD_SKILL);
    this.mirror(RoadPush.bodyEquip, fairyroad.equipInfo, GEvent.FAIRY_ROAD_EQUIP);
  }

  static join(type: number): void {
    App.socket.sendArgs(RoadRequest.join, type);
  }

  static advance(op: RoadOp): void {
    App.socket.sendArgs(RoadRequest.advance, op);
  }

  static buyPrivilege(): void {
    App.socket.sendArgs(RoadRequest.buyPrivilege);
  }

  static raiseSkill(skill: number): void {
    App.socket.sendArgs(RoadRequest.raiseSkill, skill);
  }

  static raiseEquip(piece: number): void {
    App.socket.sendArgs(RoadRequest.raiseEquip, piece);
  }

  static enchant(piece: number, slot: number): void {
    App.socket.sendArgs(RoadRequest.enchant, piece, slot);
  }

  static raiseStar(): void {
    App.socket.sendArgs(RoadRequest.raiseStar);
  }
}
