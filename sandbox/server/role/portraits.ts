/*
 * Keeps the grade of each portrait the player owns, by part, and which one is in use. Grades rise
 * by paying for the next one or by using tokens, and both ways end in `setGrade`, which stores the
 * grade, refreshes the power and sends the part to the client. The choice in use is kept in the
 * profile, not in the record here. Other features take part through hooks: one may supply the
 * shikigami's stars, and this one supplies card stars, attributes and part of the person card.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
} from "@sandbox/server/runtime";
import type { GoodsTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { ConsumableType } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { PortraitPart, PortraitRequest } from "@/role/personalize/protocol";
import { hasStars, nextGradeCost, PLAIN_PORTRAIT, portraitAttrs } from "@/role/personalize/rules";
import { ChatPush } from "@/social/chat/protocol";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { lookChanged } from "../core/player/look";
import { refreshPower } from "../core/player/power";
import { profileOf, updateProfile } from "../core/player/profile";
import { isResident } from "../social/people/people";

/**
 * Merges an optional hook into the runtime's feature type. `raise` looks for a feature that has
 * it, so this module need not import the one that knows the stars.
 */
declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The stars of one of the player's shikigami, which the heads bound to it ask for. */
    shikigamiStars?(player: Player, type: number): number;
  }
}

const PARTS = Object.values(PortraitPart);
/**
 * `field` names the place in the profile that holds the portrait in use. Emoticons have none: they
 * can be owned and raised, but `use` refuses them.
 */
const CHANNELS = {
  [PortraitPart.Head]: { push: PlayerPush.heads, field: "currentHead" },
  [PortraitPart.Frame]: { push: PlayerPush.headFrames, field: "currentFrame" },
  [PortraitPart.ChatFrame]: { push: ChatPush.frames, field: "chatFrame" },
  [PortraitPart.Emoticon]: { push: ChatPush.emoticons, field: undefined },
} as const;

/** By part, son type to grade. */
export const portraits = playerRecord(
  "portraits",
  (): Record<PortraitPart, Record<number, number>> => ({
    [PortraitPart.Head]: { [PLAIN_PORTRAIT]: 1 },
    [PortraitPart.Frame]: { [PLAIN_PORTRAIT]: 1 },
    [PortraitPart.ChatFrame]: { [PLAIN_PORTRAIT]: 1 },
    [PortraitPart.Emoticon]: {},
  }),
);

/** The player has put on another head or frame, which also counts as a change of looks. */
export const portraitChanged = serverEvent();

function raise(player: Player, part: PortraitPart, sonType: number, wanted: number): void {
  // The row of grade 1 stands for the whole portrait, and its absence means that there is no such
  // portrait.
  const row = found(UpgradeTempCate.getTempByParams(part, sonType, 1), "no such portrait");
  const grade = portraits.of(player)[part][sonType] ?? 0;
  // The function is taken off its feature and called without it, so an implementation cannot rely
  // on `this`. Without any such feature, every shikigami counts as having 0 stars.
  const starsOf = player.world.features.list.find((feature) => feature.shikigamiStars)?.shikigamiStars;
  // The client names the grade it wants, so a request sent twice cannot pay for two grades.
  ensure(wanted === grade + 1, "not the next grade");
  ensure(
    hasStars(row, (type) => starsOf?.(player, type) ?? 0),
    "too few stars",
  );
  // At the top grade there is no next cost, and the request is refused before anything is charged.
  // The grade changes only after the payment.
  charge(player, [found(nextGradeCost(row, grade), "at the top grade")], GoodsReason.Upgrade);
  setGrade(player, part, sonType, wanted);
}

/** Each token used from the bag is worth one grade. Those beyond the top grade go back. */
function useTokens(player: Player, part: PortraitPart, { tid, sontype = 0 }: GoodsTemp, count: number): void {
  const { maxgrade } = found(UpgradeTempCate.getTempByParams(part, sontype, 1), "no such portrait");
  const grade = portraits.of(player)[part][sontype] ?? 0;
  // With a top grade of 10, a grade of 8 and 5 tokens, 2 are used and 3 go back. A portrait not
  // yet owned starts from 0, so its first token is what grants it.
  const used = Math.min(count, maxgrade - grade);
  if (used <= 0) refuseWithTip("familymonster05");
  if (used < count) give(player, [{ tid, count: count - used }], GoodsReason.Quiet);
  setGrade(player, part, sontype, grade + used);
}

function setGrade(player: Player, part: PortraitPart, sonType: number, grade: number): void {
  // Stored first, since both the power and the message to the client are worked out from the
  // record.
  portraits.of(player)[part][sonType] = grade;
  refreshPower(player);
  send(player, part);
}

function use(player: Player, part: PortraitPart, sonType: number): void {
  const { field } = CHANNELS[part];
  // The part needs a place in the profile, and the portrait must have an entry in the record,
  // which it gets with its first grade.
  ensure(field && sonType in portraits.of(player)[part], "not owned");
  updateProfile(player, { [field]: sonType });
  portraitChanged.emit(player);
  lookChanged.emit(player);
  send(player, part);
}

function send(player: Player, part: PortraitPart): void {
  const { push, field } = CHANNELS[part];
  // `current` stays undefined for a part that cannot be put on.
  player.push(push, { owned: portraits.of(player)[part], current: field && profileOf(player)[field] });
}

export default defineServerFeature({
  requests: [
    on(PortraitRequest.raise, [arg.oneOf(PARTS), arg.count, arg.count], raise),
    on(PortraitRequest.use, [arg.oneOf(PARTS), arg.count], use),
  ],
  goodsEffects: PARTS.map((part) => ({
    sonType: ConsumableType.Activator,
    p1: part,
    apply: (player, token, count) => useTokens(player, part, token, count),
  })),
  onLogin(player) {
    for (const part of PARTS) send(player, part);
  },
  cardStars: Object.fromEntries(
    PARTS.map((part) => [part, (player: Player, sonType: number) => portraits.of(player)[part][sonType] ?? 0]),
  ),
  // Residents get nothing here; only a real player's profile is read for the chat frame.
  personCard: (person) => (isResident(person) ? {} : { cfrm: profileOf(person).chatFrame }),
  // Every owned portrait adds its attributes, in use or not. Object keys come back as strings,
  // hence the conversion to a number.
  attributes: (player) =>
    PARTS.flatMap((part) =>
      Object.entries(portraits.of(player)[part]).map(([sonType, grade]) =>
        portraitAttrs({ masType: part, sonType: Number(sonType) }, grade),
      ),
    ),
});
