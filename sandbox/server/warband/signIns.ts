import { dailyRecord, defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BandDeed } from "@/warband/model/news";
import { BandSwitch, SIGN_IN_GOODS } from "@/warband/model/rules";
import { isOpen } from "../core/switches";
import { nothing } from "../social/groups";
import { giveOrMail } from "../social/mail/mail";
import { isResident } from "../social/people/people";
import { allBands, type Band, bandChanged, bandOf, bandRecord, membersOf } from "./bands";
import { tellBand } from "./info";
import { earnForBand } from "./points";
import { countDeed } from "./records";
import { seasonOf } from "./season";

const SIGN_IN_POINTS = 5;

const signIns = bandRecord("warBandSignIns", nothing, () => ({ period: 0, count: 0 }));
const today = dailyRecord("warBandSignedIn", () => ({ isDone: false }));

function countSignIns(world: World, band: Band, members: number): void {
  const record = signIns.of(world, band);
  const { period } = seasonOf(world);
  if (record.period !== period) Object.assign(record, { period, count: 0 });
  record.count += members;
  countDeed(world, band, BandDeed.SignIns, members);
}

/** They come every day. */
function signInResidents(world: World): void {
  for (const band of allBands(world)) {
    countSignIns(world, band, membersOf(world, band).filter(isResident).length);
  }
}

/** A member who comes on a day signs in by that, whichever band he then is in. */
function signIn(player: Player): void {
  const band = bandOf(player);
  if (!band || today.of(player).isDone || !isOpen(player, BandSwitch.Band)) return;
  today.of(player).isDone = true;
  countSignIns(player.world, band, 1);
  earnForBand(player, SIGN_IN_POINTS);
  giveOrMail(player, previewGoods(SIGN_IN_GOODS), GoodsReason.Drop);
  tellBand(player.world, band);
}

export default defineServerFeature({
  bandInfo({ world }, band) {
    const { period, count } = signIns.of(world, band);
    return { signs: period === seasonOf(world).period ? count : 0 };
  },
  onWorldNewDay: signInResidents,
  onLogin: signIn,
  onNewDay: signIn,
  listeners: [when(bandChanged, signIn)],
});
