/*
 * Describes the two lamp draws as tab objects, which the frames in lampFrames.ts put on show. The
 * view modules sit behind dynamic imports, so they are loaded by the page's loader and not
 * together with these objects.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { LampKind, LampSwitch } from "./protocol";
import { lampChecks } from "./redPoints";

/** Each stands in a screen of its own, and beside the packs of the day. */
export const fireLampTab: Tab = {
  key: "fireLamp",
  label: "fll_title",
  background: sceneryName("fire_lamp"),
  switchId: LampSwitch[LampKind.Fire],
  page: lazyPage("FireLampLotteryView", () => import("./views/FireLampLotteryView")),
  redDot: { check: lampChecks.checkFireLampLotteryRp, events: ["FIRELAMPLOTTERY_INFO", "GOODS_UPDATE"] },
};

/**
 * The dot depends on the held count of the lighting item as well as on the state of the draw,
 * hence GOODS_UPDATE beside the draw's own event.
 */
export const weaponSoulTab: Tab = {
  key: "weaponSoul",
  label: "fll_title2",
  background: sceneryName("weapon_soul"),
  switchId: LampSwitch[LampKind.WeaponSoul],
  page: lazyPage("WeaponSoulLotteryView", () => import("./views/WeaponSoulLotteryView")),
  redDot: { check: lampChecks.CheckWeaponSoulLotteryRp, events: ["WEAPONSOUL_LOTTERYINFO", "GOODS_UPDATE"] },
};
