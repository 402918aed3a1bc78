/*
 * Carries the companions' messages both ways. The static senders only put a request on the socket
 * and change no record; App.companions changes when one of the pushes listened to in addEvent
 * arrives. A push of records is first compared with the old ones to present new cards, then
 * merged, then announced through the events that ANNOUNCED names for its members. A line-up push
 * replaces the line-up and has an event of its own.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { type GiftKind, ShikigamiPush, type ShikigamiRecords, ShikigamiRequest, SkgmType } from "./protocol";

interface ShikigamiEvents {
  /** A slot's level or its card. */
  SHIKIGAMI_USE_UPDATE: [];
  SHIKIGAMI_STAR_UPDATE: [];
  SHIKIGAMI_STEP_UPDATE: [];
  SHIKIGAMI_GROUP: [];
  /** The line-up, or the attributes of those in it. */
  SHIKIGAMI_ATTR: [];
  SHIKIGAMI_AWAKE_PATCH: [];
  /** Follows every change of the records, for the red dots. */
  SHIKIGAMI_POINT: [];
  UPDATE_SHIKIG_TALENT: [];
  UPDATE_SHIKIG_ARTIFA: [];
  SKGM_ROYAL_SOUL: [];
  SKG_TREASURE: [];
  SKG_TREASURE_USE: [];
  HONG_MENG_BODY: [];
  SKG_LOGIN_RED: [];
}

/**
 * Adds the events above to the shared GameEvents interface by declaration merging; this is typing
 * alone and leaves nothing at run time.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents extends ShikigamiEvents {}
}

/**
 * Typed over every member of the records, so that a member added to ShikigamiRecords does not
 * compile until it is listed here. With an empty list, as for isActPushPack, only SHIKIGAMI_POINT
 * follows the change.
 */
const ANNOUNCED: Record<keyof ShikigamiRecords, readonly (keyof ShikigamiEvents)[]> = {
  upstarInfo: [GEvent.SHIKIGAMI_STAR_UPDATE],
  lifeGrades: [GEvent.SHIKIGAMI_STAR_UPDATE],
  hongmengInfo: [GEvent.HONG_MENG_BODY],
  raisedCards: [GEvent.SHIKIGAMI_STAR_UPDATE],
  upgradeInfo: [GEvent.SHIKIGAMI_USE_UPDATE],
  stepInfo: [GEvent.SHIKIGAMI_STEP_UPDATE],
  skgmSkillInfo: [GEvent.UPDATE_SHIKIG_TALENT],
  groupInfo: [GEvent.SHIKIGAMI_GROUP],
  awakeTalent: [GEvent.SHIKIGAMI_AWAKE_PATCH, GEvent.UPDATE_SHIKIG_TALENT],
  royalSoulInfo: [GEvent.SKGM_ROYAL_SOUL],
  treasureInfo: [GEvent.UPDATE_SHIKIG_ARTIFA],
  fedParts: [GEvent.SKGM_ROYAL_SOUL, GEvent.UPDATE_SHIKIG_ARTIFA],
  skgTreasure: [GEvent.SKG_TREASURE],
  useSkgTrea: [GEvent.SKG_TREASURE, GEvent.SKG_TREASURE_USE],
  takenGifts: [GEvent.SHIKIGAMI_STAR_UPDATE],
  treasureGifts: [GEvent.SKG_TREASURE],
  storyPacks: [GEvent.SHIKIGAMI_STAR_UPDATE],
  fetterPacks: [GEvent.SHIKIGAMI_GROUP],
  talentLoginRed: [GEvent.SKG_LOGIN_RED],
  isActPushPack: [],
};

export class ShikigamiMsgProxy extends MessageProxy {
  /** @param kind A `UseKind`. A legend card is named twice. */
  static sendUse(kind: number, card: number, secondCard = 0): void {
    App.socket.sendArgs(ShikigamiRequest.use, kind, card, secondCard);
  }

  static sendStar(card: number): void {
    App.socket.sendArgs(ShikigamiRequest.star, card);
  }

  static sendActivate(slot: number): void {
    App.socket.sendArgs(ShikigamiRequest.activate, slot);
  }

  /** @param untilNext As many feedings as the next level takes. */
  static sendLevel(slot: number, untilNext: boolean): void {
    App.socket.sendArgs(ShikigamiRequest.level, slot, untilNext ? 1 : 0);
  }

  static upShikigamiStep(slot: number): void {
    App.socket.sendArgs(ShikigamiRequest.step, slot);
  }

  /** @param op A `RoyalSoulOp`. */
  static royalSoulSend(op: number, sonType: number): void {
    App.socket.sendArgs(ShikigamiRequest.royalSoul, op, sonType);
  }

  static upstepArti(sonType: number): void {
    App.socket.sendArgs(ShikigamiRequest.artifactStep, sonType);
  }

  static sendTreasureStar(treasure: number): void {
    App.socket.sendArgs(ShikigamiRequest.treasureStar, treasure);
  }

  /** @param op A `TreasureOp`. Filling names neither treasure nor place. */
  static requseSkgTreaFight(op: number, treasure: number | null, place: number | null, slot: number): void {
    App.socket.sendArgs(ShikigamiRequest.placeTreasure, op, treasure, place, slot);
  }

  static requseSkgTreaZhuLing(treasure: number): void {
    App.socket.sendArgs(ShikigamiRequest.infuse, treasure);
  }

  static requestHongmengBody(card: number): void {
    App.socket.sendArgs(ShikigamiRequest.hongmeng, card);
  }

  static requestAwake(card: number): void {
    App.socket.sendArgs(ShikigamiRequest.awake, card);
  }

  static requestLife(card: number): void {
    App.socket.sendArgs(ShikigamiRequest.life, card);
  }

  static sendTalent(talent: number): void {
    App.socket.sendArgs(ShikigamiRequest.talent, talent);
  }

  static sendTalentSkill(slot: number): void {
    App.socket.sendArgs(ShikigamiRequest.talentSkill, slot);
  }

  static claimGift(kind: GiftKind, sonType: number, gift: number): void {
    App.socket.sendArgs(ShikigamiRequest.gift, kind, sonType, gift);
  }

  protected override addEvent(): void {
    this.listen(ShikigamiPush.records, (changed) => {
      // Has to come before the merge: it tells a new card by its absence from the stars still held
      // in App.companions.
      this.presentNew(changed);
      this.oto(changed, App.companions);
      // Tests for presence, not content, so a member pushed as an empty object still raises its
      // events.
      const events = Object.entries(ANNOUNCED).flatMap(([member, events]) => (member in changed ? events : []));
      // The set drops repeats: a push with both upstarInfo and lifeGrades dispatches
      // SHIKIGAMI_STAR_UPDATE once, after all members are merged.
      for (const event of new Set(events)) DispatcherManager.dispatch(event);
      DispatcherManager.dispatch(GEvent.SHIKIGAMI_POINT);
    });
    this.listen(ShikigamiPush.lineUp, (entries) => {
      // The push is the whole line-up, so whoever is not in it leaves. Entries are keyed by `i`;
      // of two with the same `i` the later one stays.
      App.companions.fightShikigami = Object.fromEntries(entries.map((entry) => [entry.i, entry]));
      DispatcherManager.dispatch(GEvent.SHIKIGAMI_ATTR);
    });
  }
  /** Wherever a companion has been activated. */
  private presentNew({ upstarInfo = {} }: Partial<ShikigamiRecords>): void {
    // Only the presentation is skipped here; the caller still merges and announces the records.
    if (!App.common.showsChanges) return;
    const known = App.companions.upstarInfo;
    for (const [card, star] of Object.entries(upstarInfo)) {
      // With neither card known, a push of { 101: 1, 102: 3 } presents 101 alone, as a card that
      // arrives above one star does not count as new. Object.entries yields string keys, hence the
      // conversions.
      const isNew = star === 1 && !known[Number(card)];
      if (isNew) App.aqueue.addAction(ShowAvatarAction, SkgmType.Card, Number(card), 1, SkgmType.Card);
    }
  }
}
