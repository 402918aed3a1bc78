/*
 * Activates zodiac signs and raises their grades, each by a request of its own that needs the
 * zodiac switch to be open. Signs are kept by number in zodiacInfo, where the defence and other
 * features find them through the plane.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { countOf, giveConfigured } from "@sandbox/server/core/goods/inventory";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { PlaneRequest, PlaneSwitch, PlaneTrack, ZodiacOp } from "@/pve/godsPlane/protocol";
import { activateVerdict, upgradeVerdict } from "@/pve/zodiac/rules";
import { planeOf, pushPlane } from "./planes";

const VETERAN_SIGNS = 6;
const VETERAN_GRADE = 8;

function activate(player: Player, sign: number): void {
  ensureOpen(player, PlaneSwitch.Zodiac);
  const plane = planeOf(player);
  // Only the verdict's ok is used here. Unlike an upgrade, an activation takes no payment.
  ensure(activateVerdict(plane, rowOf(PlaneTrack.Zodiac, sign)).ok, "not to be activated");
  plane.zodiacInfo[sign] = { grade: 1, exp: 0 };
  pushPlane(player, "zodiacInfo");
}

function upgrade(player: Player, sign: number): void {
  ensureOpen(player, PlaneSwitch.Zodiac);
  const plane = planeOf(player);
  pay(
    player,
    upgradeVerdict(plane, rowOf(PlaneTrack.Zodiac, sign), (tid) => countOf(player, tid)),
  );
  // The entry is replaced as a whole: grade 3 becomes 4 and exp starts again from 0.
  plane.zodiacInfo[sign] = { grade: plane.getZodiacGrade(sign) + 1, exp: 0 };
  pushPlane(player, "zodiacInfo");
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.zodiac, [ZodiacOp.Activate, arg.count], (player, _op, sign) => activate(player, sign)),
    on(PlaneRequest.zodiac, [ZodiacOp.Upgrade, arg.count], (player, _op, sign) => upgrade(player, sign)),
  ],
  cardStars: { [PlaneTrack.Zodiac]: (player, sign) => planeOf(player).getZodiacGrade(sign) },
  seedVeteran(player) {
    const { zodiacInfo } = planeOf(player);
    // Signs are numbered from 1, so this fills 1 to 6, each at grade 8. Nothing is checked, paid
    // or pushed.
    for (let sign = 1; sign <= VETERAN_SIGNS; sign++) zodiacInfo[sign] = { grade: VETERAN_GRADE, exp: 0 };
    giveConfigured(player, "VETERAN_ZODIAC_GOODS");
  },
});
