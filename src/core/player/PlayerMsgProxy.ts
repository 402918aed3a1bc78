/*
 * Takes the server's pushes about the player into the shared objects behind App.player and
 * App.playerVo, and sends the player's own requests. Plain pushes are mirrored straight into their
 * target, while those that need a comparison or touch several values have a handler. A handler
 * stores the new values first and dispatches its events last, so listeners read current data. The
 * static senders keep no state and write to App.socket; two of them put checkOutOrder or
 * advanceDirectCash in front of the request.
 */
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { ComConst } from "@/core/utils/ComConst";
import { checkOutOrder } from "./charging";
import { advanceDirectCash, type DirectCash } from "./directCash";
import { eventsOfChange } from "./fieldEvents";
import {
  type ChargeOrder,
  type PlayerInfo,
  type PlayerModel,
  PlayerPush,
  PlayerRequest,
  type PopInfo,
  type Portraits,
} from "./protocol";

const CASH_OUT = 2;
const CASH_OUT_TIER = 4;

/** Keeps the player record and the player model current, and sends the player's own requests. */
export class PlayerMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { player } = App;
    this.listen(PlayerPush.info, this.onInfo);
    this.listen(PlayerPush.model, this.onModel);
    this.listen(PlayerPush.attributes, this.onAttributes);
    this.listen(PlayerPush.sendOver, this.onSendOver);
    this.listen(PlayerPush.heads, this.onHeads);
    this.listen(PlayerPush.headFrames, this.onHeadFrames);
    this.listen(PlayerPush.popInfo, this.onPopInfo);
    this.mirror(PlayerPush.extraAttributes, player.extAttrInfo, GEvent.PLAYER_ATTR_UPDATE);
    this.mirror(PlayerPush.turnup, player.turnupInfo, GEvent.TURNUP_GRADE_UPDATE);
    this.mirror(PlayerPush.revolveLife, player.revolveLifeInfo, GEvent.REVOLVELIFE_UPDATE);
    this.mirror(PlayerPush.rechargeCounts, player.rechargeCount, GEvent.RECHARGE_UPDATE);
    this.mirror(PlayerPush.typeValues, player.stageBoxState, GEvent.STAGE_BOX_UPDATE);
    this.mirror(PlayerPush.displayRed, player.displayRed, GEvent.DISPLAY_RED_UPDATE);
    // No event is named for the growth counters, so texts built from them have to look the values
    // up when they are shown.
    this.mirror(PlayerPush.growthRecord, player.growthRecord);
  }

  private onInfo(info: PlayerInfo): void {
    // Must run before the copy, which overwrites the old values it compares with. The result is a
    // set, so gold and point changing together give a single POINT_CHANGE.
    const events = eventsOfChange(info, App.playerVo);
    if (typeof info.gunfu === "number") ComConst.IS_GUNFU = info.gunfu !== 0;
    this.oto(info, App.playerVo);
    // On the first push this sends INIT_PLAYER_INFO ahead of the field events, with the record
    // already filled.
    App.playerVo.init();
    for (const event of events) DispatcherManager.dispatch(event);
  }

  private onModel(model: PlayerModel): void {
    // The model object is replaced, not filled in place, so a reference taken earlier goes stale.
    App.player.model = model;
    this.oto({ b: model.b, wing: model.wing }, App.playerVo);
    DispatcherManager.dispatch(GEvent.PLAYER_MODEL_CHANGE);
  }

  private onAttributes({ attrs, totalCap, bestCap = totalCap }: PayloadOf<typeof PlayerPush.attributes>): void {
    const { player } = App;
    // Read before the overwrite, because TOTAL_FIGHT_CHANGE carries both the new and the previous
    // power.
    const previousCap = player.totalCap;
    // In place, because the battle holds on to the record; the sum zeroes what the push leaves out.
    this.oto(sumAttrs([attrs]), player.playerAttrsInfo);
    player.totalCap = totalCap;
    player.bestCap = bestCap;
    DispatcherManager.dispatch(GEvent.PLAYER_ATTR_UPDATE);
    if (totalCap !== previousCap) DispatcherManager.dispatch(GEvent.TOTAL_FIGHT_CHANGE, totalCap, previousCap);
  }

  /** The initial data comes again after a reconnection, but the game starts only once. */
  private onSendOver(): void {
    // Chosen before the flag is set, or even the first push would count as a renewal.
    const event = App.common.inWorld ? GEvent.DATA_RENEWED : GEvent.ENTER_WORLD;
    App.common.inWorld = true;
    DispatcherManager.dispatch(event);
  }

  private onHeads({ owned, current }: Portraits): void {
    this.oto(owned, App.player.actvieHead);
    // A push without a current portrait keeps the one in use, while 0 is accepted as a value.
    App.playerVo.currentHead = current ?? App.playerVo.currentHead;
    DispatcherManager.dispatch(GEvent.UPDATEHEAD_INFO);
  }

  private onHeadFrames({ owned, current }: Portraits): void {
    this.oto(owned, App.playerVo.frame);
    App.playerVo.currentFrame = current ?? App.playerVo.currentFrame;
    DispatcherManager.dispatch(GEvent.UPDATEHEADBOX_INFO);
  }

  private onPopInfo({ firstLogin, sc, use_sections }: PopInfo): void {
    // Zero is skipped, so a push cannot reset these values.
    if (firstLogin) App.player.firstLogin = firstLogin;
    if (sc) App.player.sc = sc;
    if (use_sections && use_sections !== App.playerVo.use_sections) {
      App.playerVo.use_sections = use_sections;
      DispatcherManager.dispatch(GEvent.SECTIONS_CHANGE, true);
    }
  }

  /** Answered by `RENAME_RES_UI`. */
  static sendRename(sex: number, name: string): void {
    App.socket.sendArgs(PlayerRequest.rename, sex, name);
  }

  /**
   * A fee of 0 sends nothing. With a matching voucher, looked up in whole yuan (600 fen gives 6),
   * the order waits for the player's confirmation.
   */
  static sendCreatChargeWithTicket(order: ChargeOrder): void {
    checkOutOrder(order, () => PlayerMsgProxy.sendCreatChargeWith(order));
  }

  /**
   * Sends at once without any check of its own; the nulls fill the argument places ahead of the
   * order.
   */
  static sendCreatChargeWith(order: ChargeOrder): void {
    App.socket.sendArgs(PlayerRequest.charge, null, null, null, order);
  }

  /**
   * The request goes out only for a tier with status 2 whose cash has not been drawn; status 0 or
   * 1 claims an activity reward instead.
   */
  static sendDirectCrash(tier: DirectCash | undefined): void {
    if (tier) advanceDirectCash(tier, () => PlayerMsgProxy.senRedEnvelopesSignin(CASH_OUT, CASH_OUT_TIER, tier.id));
  }

  static senRedEnvelopesSignin(kind: number, subKind?: number, id?: number): void {
    App.socket.sendArgs(PlayerRequest.redEnvelope, kind, subKind, id);
  }

  static sendOpenFeaturesType(featureType: number): void {
    App.socket.sendArgs(PlayerRequest.openFeature, featureType);
  }

  static sendUpHandler(op: number): void {
    App.socket.sendArgs(PlayerRequest.advanceRealm, op);
  }

  static sendReceiveVipReward(vipGrade: number): void {
    App.socket.sendArgs(PlayerRequest.vipReward, vipGrade);
  }
}
