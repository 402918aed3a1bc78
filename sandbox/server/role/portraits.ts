import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { PortraitPart, PortraitRequest } from "@/role/personalize/protocol";
import { hasStars, nextGradeCost, PLAIN_PORTRAIT } from "@/role/personalize/rules";
import { charge } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { profileOf, updateProfile } from "../core/player/profile";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** The stars of one of the player's shikigami, which the heads bound to it ask for. */
    shikigamiStars?(player: Player, type: number): number;
  }
}

const PARTS = Object.values(PortraitPart);
const CHANNELS = {
  [PortraitPart.Head]: { push: PlayerPush.heads, field: "currentHead" },
  [PortraitPart.Frame]: { push: PlayerPush.headFrames, field: "currentFrame" },
} as const;

/** By part, son type to grade. */
export const portraits = playerRecord(
  "portraits",
  (): Record<PortraitPart, Record<number, number>> => ({
    [PortraitPart.Head]: { [PLAIN_PORTRAIT]: 1 },
    [PortraitPart.Frame]: { [PLAIN_PORTRAIT]: 1 },
  }),
);

function raise(player: Player, part: PortraitPart, sonType: number, wanted: number): void {
  const row = found(UpgradeTempCate.getTempByParams(part, sonType, 1), "no such portrait");
  const owned = portraits.of(player)[part];
  const grade = owned[sonType] ?? 0;
  const starsOf = player.world.features.list.find((feature) => feature.shikigamiStars)?.shikigamiStars;
  ensure(wanted === grade + 1, "not the next grade");
  ensure(
    hasStars(row, (type) => starsOf?.(player, type) ?? 0),
    "too few stars",
  );
  charge(player, [found(nextGradeCost(row, grade), "at the top grade")], GoodsReason.Upgrade);
  owned[sonType] = wanted;
  refreshPower(player);
  send(player, part);
}

function use(player: Player, part: PortraitPart, sonType: number): void {
  ensure(sonType in portraits.of(player)[part], "not owned");
  updateProfile(player, { [CHANNELS[part].field]: sonType });
  send(player, part);
}

function send(player: Player, part: PortraitPart): void {
  const { push, field } = CHANNELS[part];
  player.push(push, { owned: portraits.of(player)[part], current: profileOf(player)[field] });
}

export default defineServerFeature({
  requests: [
    on(PortraitRequest.raise, [arg.oneOf(PARTS), arg.count, arg.count], raise),
    on(PortraitRequest.use, [arg.oneOf(PARTS), arg.count], use),
  ],
  onLogin(player) {
    for (const part of PARTS) send(player, part);
  },
  attributes: (player) =>
    PARTS.flatMap((part) =>
      Object.entries(portraits.of(player)[part]).map(([sonType, grade]) =>
        TemplateManager.getAttriTempsById(UpgradeTempCate.getTempByParams(part, Number(sonType), grade)?.attrid),
      ),
    ),
});
