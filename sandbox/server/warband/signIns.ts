import { dailyRecord, defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import type { GiftPackTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { BandDeed } from "@/warband/model/news";
import { BAND_PACKS, BandSwitch, GRADE_PACKS, SIGN_IN_GOODS, signStep } from "@/warband/model/rules";
import { refuseWithTip } from "../core/notices";
import { ensureOpen, isOpen } from "../core/switches";
import { nothing } from "../social/groups";
import { giveOrMail } from "../social/mail/mail";
import { isResident } from "../social/people/people";
import { allBands, type Band, bandChanged, bandOf, bandRecord, ensureBand, membersOf } from "./bands";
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

function signsOf(world: World, band: Band): number {
  const { period, count } = signIns.of(world, band);
  return period === seasonOf(world).period ? count : 0;
}

/**
 * The packs are for members. An earlier step's can still be had, as an order may be paid after a sign-in has opened the
 * next. Those of the band's grades have conditions of their own.
 */
function ensureOffered(player: Player, { sontype }: GiftPackTemp): void {
  ensureOpen(player, BandSwitch.Packs);
  const step = signStep(signsOf(player.world, ensureBand(player)));
  if (sontype !== GRADE_PACKS && sontype > step) refuseWithTip("pack_locked");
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
  bandInfo: ({ world }, band) => ({ signs: signsOf(world, band) }),
  packChecks: { [BAND_PACKS]: ensureOffered },
  onWorldNewDay: signInResidents,
  onLogin: signIn,
  onNewDay: signIn,
  listeners: [when(bandChanged, signIn)],
});
