import { defineServerFeature } from "@sandbox/server/runtime";
import { GuildShop } from "@/guild/shops/protocol";
import { ensurePosition } from "./guilds";

/** The guild's shops sell to members only. */
export default defineServerFeature({
  shopChecks: Object.fromEntries(
    Object.values(GuildShop).map((sellType) => [sellType, (player) => void ensurePosition(player)]),
  ),
});
