/*
 * Keeps the player's realm grade and raises it by one when his cultivation suffices. The grade
 * feeds his attributes, the realm condition and the card that others see, so advance also pushes
 * it, refreshes the power and emits realmAdvanced. For residents it is worked out from their
 * chapter.
 */
import { defineServerFeature, ensure, on, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { ConditionType } from "@/core/conditions/ConditionType";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush, PlayerRequest } from "@/core/player/protocol";
import { ACHIEVEMENT_SWITCH, ADVANCE_ONE } from "@/guide/achievement/protocol";
import { canAdvanceRealm, FIRST_REALM, realmRows } from "@/guide/achievement/rules";
import { TaskType } from "@/guide/task/protocol";
import { refreshPower } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";
import { isResident, type Person } from "../social/people/people";

/** A resident reaches the next realm after so many chapters. */
const CHAPTERS_A_REALM = 11;

export const realm = playerRecord("realm", () => ({ grade: FIRST_REALM }));
export const realmAdvanced = serverEvent<[grade: number]>();

const realmAttributes = (player: Player) =>
  TemplateManager.getAttriTempsById(realmRows(realm.of(player).grade).current?.attrid);

function sendRealm(player: Player): void {
  // Without an attribute row for the grade, the client gets a cap of 0.
  player.push(PlayerPush.turnup, { grade: realm.of(player).grade, cap: realmAttributes(player)?.attrcap ?? 0 });
}

/**
 * A resident at chapter 25 stands two grades above the first, as 25 / 11 rounds down to 2; below
 * chapter 11 he is still at the first.
 */
const realmOf = (person: Person): number =>
  isResident(person) ? FIRST_REALM + Math.floor(person.progress.chapter / CHAPTERS_A_REALM) : realm.of(person).grade;

/** Cultivation is a total to reach, so advancing spends none. */
function advance(player: Player): void {
  const record = realm.of(player);
  ensureOpen(player, ACHIEVEMENT_SWITCH);
  ensure(canAdvanceRealm(record.grade, profileOf(player).fcul), "too little cultivation");
  // The grade must rise before the calls below: sendRealm and the attributes both read it from the
  // record, and listeners are given the new one.
  record.grade++;
  sendRealm(player);
  refreshPower(player);
  realmAdvanced.emit(player, record.grade);
}

export default defineServerFeature({
  taskLists: {
    [TaskType.Achievement]: { isOn: (player) => isOpen(player, ACHIEVEMENT_SWITCH), reason: GoodsReason.Drop },
  },
  conditions: { [ConditionType.Realm]: (player) => realm.of(player).grade },
  attributes: (player) => [realmAttributes(player)],
  personCard: (person) => ({ rgrade: realmOf(person) }),
  requests: [on(PlayerRequest.advanceRealm, [ADVANCE_ONE], advance)],
  onLogin: sendRealm,
});
