/*
 * Keeps a record of chosen settings for each player, merges every saved choice into it and sends
 * the whole record back at login. Nothing chosen yet means an empty object.
 */
import { arg, defineServerFeature, Order, on, playerRecord } from "@sandbox/server/runtime";
import * as v from "valibot";
import { DisplayQuality, type GameSettings, SettingsPush, SettingsRequest } from "@/core/settings/protocol";

const settings = playerRecord("settings", (): GameSettings => ({}));

const toggle = arg.optional(arg.oneOf([0, 1]));
const settingsSchema = arg.fields({
  qua: arg.optional(v.enum(DisplayQuality)),
  autophd: toggle,
  autoskgm: toggle,
  autotask: toggle,
  focusOa: toggle,
});

export default defineServerFeature({
  order: Order.Early,
  requests: [
    on(SettingsRequest.save, [null, null, null, settingsSchema], (player, _a, _b, _c, chosen) => {
      // Merging, not replacing: a key that is absent from the request keeps its stored value.
      Object.assign(settings.of(player), chosen);
    }),
  ],
  onLogin: (player) => player.push(SettingsPush.stored, settings.of(player)),
});
