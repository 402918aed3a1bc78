import { showTip } from "../common/notices";
import { OpenObject } from "../features/OpenObject";
import { Registry } from "../features/Registry";
import { checkGloChatEnabled, checkLocalChatEnabled, checkMarryChatEnabled } from "./chatGates";
import { checkIsClose, checkIsOpenByType, hide_ios_recharge, is_IOS, isopen } from "./switchTests";

/**
 * The ways into the features. Each feature declares its own, and gives them to `addOpenHelpers` in `register`:
 *
 * ```ts
 * declare module "@/core/switches/SwitchHelps" { interface OpenHelpers { openPinionFrame(page?: number): void } }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface OpenHelpers {}

/** By switch id, where a newly opened function takes the player. */
export const functionEntries = new Registry<number, () => void>("function entries");

const builtIn = {
  checkIsOpenByType,
  isopen,
  checkIsClose,
  is_IOS,
  hide_ios_recharge,
  checkLocalChatEnabled,
  checkGloChatEnabled,
  checkMarryChatEnabled,
  switchFuncByType: (switchId: number): void => functionEntries.find(switchId)?.(),
};

const helpers = new OpenObject<typeof builtIn, OpenHelpers>("open helpers", builtIn);

/** The switch tests and every feature's open helpers. Enter a feature through these, so that all roads have one gate. */
export const SwitchHelps = helpers.members;

export function addOpenHelpers(added: Partial<OpenHelpers>): void {
  helpers.add(added);
}

/** For code that starts before the feature, and for tables of names. Before the feature has started, the player gets a tip. */
export function openByName<Name extends keyof OpenHelpers>(name: Name, ...args: Parameters<OpenHelpers[Name]>): void {
  const open = helpers.byName(name);
  if (open) open(...args);
  else showTip("ui_not_open");
}
