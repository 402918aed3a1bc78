import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { LampKind } from "./protocol";

interface LampLook {
  info(): LampDrawInfo;
  changed: EventName;
  /** The endings of its pictures. */
  art: "" | "_2";
  /** The text keys of its button, and of a stage in the list of great prizes. */
  lightKey: string;
  stageKey: string;
  helpKey: string;
}

/** Where the two draws that light lamps differ on the screen. */
export const lampLooks: Record<LampKind, LampLook> = {
  [LampKind.Fire]: {
    info: () => App.lottery.fireLampInfo,
    changed: "FIRELAMPLOTTERY_INFO",
    art: "",
    lightKey: "fll_1",
    stageKey: "fll_13",
    helpKey: "FIRELAMP_LOTTERY",
  },
  [LampKind.WeaponSoul]: {
    info: () => App.lottery.weaponsoulInfo,
    changed: "WEAPONSOUL_LOTTERYINFO",
    art: "_2",
    lightKey: "legendweapon32",
    stageKey: "legendweapon29",
    helpKey: "WEAPONSOUL_LOTTERY",
  },
};

export const lampPicture = (name: string): string => `firelamplottery_json.fll_${name}_png`;
