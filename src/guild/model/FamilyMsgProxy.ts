/*
 * Connects the server's guild messages with the model in App.family. Pushes are written into the
 * model, and views learn of it through events, so a handler that stores data has to do so before
 * it announces the change. The static methods go the other way: they only send a request and
 * change nothing locally, so the effect shows when a push comes back. Leaving the guild reaches
 * the model by two paths, an info push without an id and a result that ends the membership, and
 * both end in resetHandler.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { App } from "@/core/App";
import { showNotice, showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { goodsByCounts } from "@/core/goods/goodsList";
import { MessageProxy } from "@/core/net/MessageProxy";
import { Language } from "@/core/text/Language";
import { changeElements, changeStars, changeUpgrades } from "./college";
import { changeHunter } from "./hunter";
import {
  type GuildBattleResult,
  type GuildMember,
  GuildOp,
  GuildPush,
  type GuildRecord,
  GuildRequest,
  GuildResult,
} from "./protocol";

/** What a result does beyond its words, for the feature that it concerns. */
export const guildResults = new Registry<number, () => void>("results of guild operations");

/**
 * Language keys for results that are told by a tip. A result without an entry shows no tip, which
 * is how the endings and LeaderMustStay get their separate treatment in the result handler.
 */
const RESULT_TEXTS: Readonly<Record<number, string>> = {
  [GuildResult.NameTaken]: "family22",
  [GuildResult.Applied]: "family23",
  [GuildResult.Full]: "family24",
  [GuildResult.AlreadyApplied]: "family25",
  [GuildResult.HasGuild]: "family26",
  [GuildResult.NoGuild]: "family27",
  [GuildResult.NameForbidden]: "family33",
  [GuildResult.Appointed]: "family38",
  [GuildResult.Removed]: "family34",
  [GuildResult.HandedOver]: "family41",
  [GuildResult.Accepted]: "family28",
  [GuildResult.Refused]: "family40",
  [GuildResult.Cooldown]: "family62",
  [GuildResult.NoticeSaved]: "family145",
  [GuildResult.Smelted]: "family204",
  [GuildResult.DepotGift]: "family205",
  [GuildResult.DepotGiftFailed]: "family206",
  [GuildResult.WorshipChanged]: "family258",
  [GuildResult.Donated]: "family259",
  [GuildResult.Outdated]: "family305",
  [GuildResult.Upgraded]: "family307",
  [GuildResult.BidPlaced]: "family322",
  [GuildResult.ExchangesUsed]: "family297",
  [GuildResult.NothingFits]: "family351",
};

const ENDINGS: readonly number[] = [GuildResult.Left, GuildResult.WasRemoved, GuildResult.Dissolved];

const GUILD_ACTIVITIES: readonly number[] = [
  ActivityType.ThemeGuildTasks,
  ActivityType.ThemeGuildRank,
  ActivityType.SecretGuildTasks,
  ActivityType.SecretGuildRank,
  ActivityType.SouthGuildTasks,
  ActivityType.SouthGuildRank,
  ActivityType.CombinedGuildRank,
  ActivityType.Mascot,
  ActivityType.MascotGrades,
];

type Third = string | readonly number[] | null;

/** Keeps the guild's model current, and sends what is done in the guild. */
export class FamilyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The manager may be kept for the callbacks, but not its records: clearFamilyInfo puts new
    // objects in their place. Each callback therefore reads family.collegeInfo and the like at the
    // time of the push. A record taken here would go stale after the first reset.
    const { family } = App;
    this.listen(GuildPush.info, this.__familyInfoHandler);
    this.listen(GuildPush.result, this.__familyResultHandler);
    this.listen(GuildPush.members, this.__familyMemberHandler);
    this.listen(GuildPush.battleResult, this.__familyResultInfoHandler);
    this.listen(GuildPush.leaderChanged, ({ name }) => showTip("family_new_leader", name));
    this.listen(GuildPush.applicants, (applicants) => {
      family.applicants = applicants;
      DispatcherManager.dispatch(GEvent.FAMILY_APPLICANTS);
    });
    this.listen(GuildPush.list, (guilds) => {
      // The list lives inside familyInfo, which is why resetHandler has to carry it over by hand.
      family.familyInfo.fl = guilds;
      DispatcherManager.dispatch(GEvent.FAMILY_LIST);
    });
    this.listen(GuildPush.figure, (figure) => {
      family.figures.set(figure.uid, figure);
      DispatcherManager.dispatch(GEvent.SECT_ONEINFO);
    });
    this.listen(GuildPush.collegeUpgrades, (change) => {
      changeUpgrades(family.collegeInfo, change);
      DispatcherManager.dispatch(GEvent.FAMILY_COLLEGE_UPGRADE);
    });
    this.listen(GuildPush.collegeElements, (change) => {
      changeElements(family.collegeInfo, change);
      DispatcherManager.dispatch(GEvent.FAMILY_COLLEGE_FIVEELEMENT);
    });
    this.listen(GuildPush.collegeStars, (change) => {
      changeStars(family.collegeInfo, change);
      DispatcherManager.dispatch(GEvent.FAMILY_COLLEGE_STAR);
    });
    this.listen(GuildPush.blood, (grades) => {
      // Merged rather than replaced, so a push that names some lines keeps the grades of the
      // others.
      Object.assign(family.familyBloodInfo, grades);
      DispatcherManager.dispatch(GEvent.FAMILY_BLOOD);
    });
    this.listen(GuildPush.tasks, (tasks) => {
      family.taskInfo = tasks;
      DispatcherManager.dispatch(GEvent.FAMILY_TASK);
    });
    this.listen(GuildPush.hunter, (change) => changeHunter(family.hunterInfo, change));
  }

  /** Sends an operation of the guild. Several features have some. */
  static sendFamily(op: number, first?: number | null, second?: number | null, third?: Third): void {
    App.socket.sendArgs(GuildRequest.operate, op, first, second, third);
  }

  static applyTo(guildId: number): void {
    App.socket.sendArgs(GuildRequest.apply, guildId);
  }

  static leave(): void {
    App.socket.sendArgs(GuildRequest.leave);
  }

  static remove(uid: number): void {
    App.socket.sendArgs(GuildRequest.remove, uid);
  }

  static appoint(uid: number, position: number): void {
    App.socket.sendArgs(GuildRequest.appoint, uid, position);
  }

  static handOver(uid: number): void {
    App.socket.sendArgs(GuildRequest.handOver, uid);
  }

  static changeNotice(text: string): void {
    App.socket.sendArgs(GuildRequest.notice, text);
  }

  static askForFigure(uid: number): void {
    App.socket.sendArgs(GuildRequest.figure, uid);
  }

  /** @param kind 1 for a level, 2 for an advance. */
  static sendCollegeUpgrade(kind: number, sonType: number): void {
    App.socket.sendArgs(GuildRequest.college, kind, sonType);
  }

  static sendFamilyBlood(sonType: number): void {
    App.socket.sendArgs(GuildRequest.blood, sonType);
  }

  /** @param egg 1 for the members' egg of last week, 2 for the officers'. */
  static sendGetMonsterEgg(egg: number): void {
    App.socket.sendArgs(GuildRequest.egg, egg);
  }

  /** Asks for the activities in which guilds take part. */
  static requestFmUpdateFunny(): void {
    // The copy keeps the shared list out of the receiver's hands.
    FunnyMsgProxy.sendFunnyData([...GUILD_ACTIVITIES]);
  }

  private __familyInfoHandler(info: GuildRecord): void {
    const { family } = App;
    // Even a push with few fields must carry the guild's id, since one without it clears the whole
    // membership.
    if (!info.id) {
      family.resetHandler();
      return;
    }
    // The old values must be read before the merge below, which overwrites them in the same
    // object.
    const { g: level, swu: worshipped } = family.familyInfo;
    if (info.swu !== undefined && info.swu !== worshipped) DispatcherManager.dispatch(GEvent.SECT_OUTTIME);
    Object.assign(family.familyInfo, info);
    // On the first info after joining there is no old level, so going from nothing to 4 leaves the
    // flag alone, while 3 to 4 sets it. A push without a level changes nothing here.
    if (level && level !== family.familyInfo.g) family.fupgradeStatus = true;
    this.nameMembers(info.mlist);
    this.readEggs(info);
    DispatcherManager.dispatch(GEvent.FAMILY_INFO);
  }

  private nameMembers(members: readonly GuildMember[] = []): void {
    for (const { uid, name } of members) App.family.familyNameList.set(uid, name);
  }

  private readEggs({ med, melcf, melc, mes_1, mes_2 }: GuildRecord): void {
    const { monsterEggInfo: eggs } = App.family;
    if (melc !== undefined) Object.assign(eggs, { melc, mes_1, mes_2 });
    if (med) {
      // The cycle numbers pick the field: with cur 5 and last 4, the values come from cycle_5 and
      // cycle_4. A missing current value counts as 0, a missing last one stays undefined.
      eggs.cycle_cur = med[`cycle_${med.cur}`] ?? 0;
      eggs.cycle_last = med[`cycle_${med.last}`];
      eggs.last = med.last;
    }
    // Must follow the block above, which may just have renewed eggs.last. Without med, the
    // comparison uses the cycle remembered from an earlier push.
    if (melcf !== undefined) eggs.isFirst = eggs.last === melcf;
    if (med) DispatcherManager.dispatch(GEvent.FAMILY_MONSTER_EGG);
  }

  private __familyMemberHandler(changed: GuildMember[]): void {
    const { familyInfo, members } = App.family;
    // Later entries win but keep the place of the first. Members 7 and 8 with changes for 8 and 9
    // give 7, the new 8, then 9. Nobody is taken out here, so a push of changes cannot tell that a
    // member has left.
    const byId = new Map([...members, ...changed].map((member) => [member.uid, member]));
    familyInfo.mlist = [...byId.values()];
    this.nameMembers(changed);
    DispatcherManager.dispatch(GEvent.FAMILY_MEMBER);
  }

  private __familyResultHandler(result: number): void {
    const text = RESULT_TEXTS[result];
    if (ENDINGS.includes(result)) App.family.resetHandler();
    else if (result === GuildResult.LeaderMustStay) showNotice(Language.getString("family61"));
    else if (text) showTip(text);
    // Runs after the reset, so a feature that answers to an ending finds the guild's data already
    // cleared.
    guildResults.find(result)?.();
    if (result === GuildResult.WorshipChanged) DispatcherManager.dispatch(GEvent.SECT_OUTTIME);
    if (result === GuildResult.Outdated) FamilyMsgProxy.sendFamily(GuildOp.Refresh);
  }

  private __familyResultInfoHandler({ type, item, ...rest }: GuildBattleResult): void {
    const { resultInfo } = App.family;
    Object.assign(resultInfo, rest);
    // Type and item are written only when the push brings them, so the earlier ones stay
    // otherwise. Item also needs its own step because the model holds a list of goods instead of
    // the counts that arrive.
    if (type) resultInfo.type = type;
    if (item) resultInfo.item = goodsByCounts(item);
    // Set before the event so that listeners already see it. The flag is not part of GuildState,
    // so clearing the guild does not lower it.
    App.family.isOpen = true;
    DispatcherManager.dispatch(GEvent.FAMILY_RESULUT);
  }
}
