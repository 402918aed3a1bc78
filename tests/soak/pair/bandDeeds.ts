/*
 * Sends one side's requests about war bands, some of them aimed at the other side. Band ids are
 * read from the server's world, not from what a device has heard. Each request goes through `ask`,
 * so it may arrive twice, late or as the last before the link breaks.
 */
import { bandOf } from "@sandbox/server/warband/bands";
import { BandOp, BandRequest } from "@/warband/model/protocol";
import type { Deeds } from "./Deed";
import type { Side } from "./Side";

/**
 * Answers 0 for a side without a band, which `||` below turns into band 1, so the request is still
 * sent.
 */
const bandIdOf = (side: Side): number => side.onServer((player) => bandOf(player)?.id ?? 0);

/** What becomes of war bands between the two. */
export const bandDeeds: Deeds = {
  foundBand: (me) => me.ask(BandRequest.operate, BandOp.Found, null, null, `队${me.name}`),
  applyToBand: (me, other) => me.ask(BandRequest.operate, BandOp.Apply, bandIdOf(other) || 1),
  takeIntoBand: (me, { id }, chance) => me.ask(BandRequest.operate, BandOp.Decide, id, chance.int(0, 1)),
  inviteToBand: (me, { id }) => me.ask(BandRequest.operate, BandOp.Invite, id),
  answerBand: (me, other, chance) => me.ask(BandRequest.operate, BandOp.Answer, bandIdOf(other) || 1, chance.int(0, 1)),
  handOverBand: (me, { id }) => me.ask(BandRequest.operate, BandOp.HandOver, id),
  leaveBand: (me, _, chance) => {
    if (chance.next() < 0.2) me.ask(BandRequest.operate, BandOp.Leave);
  },
  throwOutOfBand: (me, { id }, chance) => {
    if (chance.next() < 0.2) me.ask(BandRequest.operate, BandOp.Remove, id);
  },
};
