import type { LaunchParams } from "@/core/host/PlatformSdk";
import { UrlParamKey } from "@/core/host/UrlParamKey";
import { keep, recall } from "./browserMemory";

const OPEN_ID = "openId";
const SHELLS = ["ios", "android"];
const MINI_GAME_HOSTS = ["qq", "wx", "tamsin"];

export function urlParams(): LaunchParams {
  return Object.fromEntries(new URLSearchParams(location.search));
}

/** `?openId=veteran` picks a player; otherwise each browser keeps a guest of its own. */
export function openId(): string {
  const named = urlParams()[OPEN_ID];
  if (named) return named;
  const guest = recall(OPEN_ID) ?? `guest-${crypto.randomUUID()}`;
  keep(OPEN_ID, guest);
  return guest;
}

/** `?host=` makes the sandbox act as a mini-game host or a native shell. */
export function hostName(): string {
  return urlParams()[UrlParamKey.HOST] ?? "browser";
}

export function actsAsMiniGame(): boolean {
  return MINI_GAME_HOSTS.includes(hostName());
}

export function launchParams(): LaunchParams {
  const player = { [OPEN_ID]: openId(), snOpenId: openId() };
  return { ...(SHELLS.includes(hostName()) && deviceParams()), ...urlParams(), ...player };
}

function deviceParams(): LaunchParams {
  return {
    is_native: "1",
    nat_device: hostName(),
    dev_model: "Sandbox Phone",
    dev_sdk: "1",
    dev_version: "1.0",
    dev_firm: "sandbox",
  };
}
