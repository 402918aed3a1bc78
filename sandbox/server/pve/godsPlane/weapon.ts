/*
 * Raises the parts of Athena's weapon and its suit, for players who have won her. Parts and suit
 * are separate tracks in athenaWeaponInfo, each with its own verdict, and weaponAttrs turns the
 * plane into attributes. After each raise the record is sent first and the power refreshed last.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { countOf, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { ATHENA, PlaneCondition, PlaneRequest, PlaneTrack, WeaponOp } from "@/pve/godsPlane/protocol";
import { weaponAttrs, weaponPartVerdict, weaponSuitVerdict } from "@/pve/godsPlane/rules/weapon";
import { ensureWon } from "./ensureWon";
import { planeOf, pushPlane } from "./planes";

function raisePart(player: Player, part: number): void {
  ensureWon(player);
  const plane = planeOf(player);
  // Judged on the present grade and on what the player holds, before anything is paid or changed.
  const verdict = weaponPartVerdict(plane, rowOf(PlaneTrack.WeaponPart, part), (tid) => countOf(player, tid));
  pay(player, verdict);
  // A part at grade 4 becomes 5. One request raises one part by one grade.
  plane.athenaWeaponInfo.parts[part] = plane.getAthenaWeaponPartGrade(part) + 1;
  pushPlane(player, "athenaWeaponInfo");
  refreshPower(player);
}

function raiseSuit(player: Player): void {
  ensureWon(player);
  const plane = planeOf(player);
  pay(player, weaponSuitVerdict(plane, ATHENA));
  // Only the suit under ATHENA can be raised, as the request is accepted for that value alone.
  plane.athenaWeaponInfo.suits[ATHENA] = plane.getAthenaWeaponSuitStep(ATHENA) + 1;
  pushPlane(player, "athenaWeaponInfo");
  refreshPower(player);
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.weapon, [WeaponOp.Part, arg.count], (player, _op, part) => raisePart(player, part)),
    on(PlaneRequest.weapon, [WeaponOp.Suit, ATHENA], raiseSuit),
  ],
  conditions: {
    [PlaneCondition.WeaponPart]: (player, part) => planeOf(player).getAthenaWeaponPartGrade(Number(part)),
  },
  attributes: (player) => weaponAttrs(planeOf(player)),
  seedVeteran: (player) => giveConfigured(player, "VETERAN_ATHENA_WEAPON_GOODS"),
});
