import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { EquipState } from "@/advance/enlivener/EquipState";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import {
  EnlivenerPush,
  EnlivenerRequest,
  EnlivenerType,
  type EquipRecord,
  equipKey,
  GRADE_CONDITION,
} from "@/advance/enlivener/protocol";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { GoodsReason } from "@/core/goods/protocol";
import { CardAccount, pay } from "./shared/CardAccount";
import { cardSystemFeature } from "./shared/cardSystemFeature";

const VETERAN_PIECES = 9;

const shared = cardSystemFeature(enlivenerSystem);
const equipRecord = playerRecord("enlivenerEquip", (): EquipRecord => ({}));

export function equipOf(player: Player): EquipState {
  return new EquipState((tid) => countOf(player, tid), equipRecord.of(player));
}

function raise(player: Player, verdict: Verdict, key: string): void {
  ensureOpen(player, enlivenerSystem.switchId);
  pay(player, verdict);
  const record = equipRecord.of(player);
  const level = (record[key] ?? 0) + 1;
  record[key] = level;
  player.push(EnlivenerPush.equip, { [key]: level });
  refreshPower(player);
}

export default defineServerFeature({
  ...shared,
  requests: [
    ...shared.requests,
    on(EnlivenerRequest.piece, [EnlivenerType.piece, arg.natural], (player, _type, piece) =>
      raise(player, equipOf(player).raisePiece(piece), equipKey.piece(piece)),
    ),
    on(EnlivenerRequest.set, [EnlivenerType.set, arg.natural], (player, _type, set) =>
      raise(player, equipOf(player).raiseSet(set), equipKey.set(set)),
    ),
  ],
  attributes(player) {
    const equip = equipOf(player);
    const worn = sumAttrs(equip.sets().flatMap(({ sonType }) => equip.attrsOfSet(sonType)));
    return [...(shared.attributes?.(player) ?? []), { ...worn, attrcap: powerOf(worn) }];
  },
  conditions: {
    ...shared.conditions,
    [GRADE_CONDITION]: (player) => new CardAccount(player, enlivenerSystem).getGrade(),
  },
  onLogin(player) {
    shared.onLogin?.(player);
    player.push(EnlivenerPush.equip, equipRecord.of(player));
  },
  seedVeteran(player) {
    shared.seedVeteran?.(player);
    const pieces = rowsOf(EnlivenerType.piece).map((piece) => ({ tid: costOf(piece).tid, count: VETERAN_PIECES }));
    give(player, pieces, GoodsReason.Quiet);
  },
});
