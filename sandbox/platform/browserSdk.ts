/*
 * Answers the game's platform calls with what a browser can do: launch data comes from the page's
 * address, requests go through `fetch`, and extra actions come from the files under `actions/`.
 * Those are gathered into one map on loading. Searching and running use the same lookup, so an
 * action that the current host does not offer can neither be found nor run.
 */
import type { PlatformSdk } from "@/core/host/PlatformSdk";
import type { ExtraAction, ExtraActions } from "./defineExtraActions";
import { isCleanText } from "./isCleanText";
import { actsAsMiniGame, hostName, launchParams, urlParams } from "./launch";
import { onShow } from "./showEvents";

const DONE = 0;
const FAILED = 1;
const WEB_PROTOCOLS = ["http:", "https:"];
/** The room that a mini-game host keeps for its menu button. */
const MENU_BUTTON_OFFSET = 40;

const actionFiles = import.meta.glob<ExtraActions>("./actions/*.ts", { eager: true, import: "default" });
/**
 * If two files declare the same action name, the later entry silently replaces the earlier one.
 */
const extraActions = new Map(Object.values(actionFiles).flatMap((actions) => Object.entries(actions)));

function offeredAction(name: string): ExtraAction | undefined {
  const action = extraActions.get(name);
  // Only an explicit `false` hides an action; without `offered` the comparison sees `undefined`
  // and the action stays.
  return action?.offered?.() === false ? undefined : action;
}

/** The platform SDK for a plain browser, where no shell or mini-game host provides one. */
export const browserSdk: PlatformSdk = {
  RES_TIMESTAMP: "1.0",
  getWebVer: () => ".web",
  getResPath: () => import.meta.env.VITE_RESOURCE_ROOT,
  getSysPlatform: hostName,
  getAllURLParam: launchParams,
  getUrlParam: (key) => urlParams()[key] ?? "",
  getMiniLaunchOpt: () => ({ query: urlParams() }),
  getMenuButtonOffY: (_stageHeight, callback) => callback(actsAsMiniGame() ? MENU_BUTTON_OFFSET : 0),

  loginGame: (callback, receiver) => callback.call(receiver, { data: launchParams() }),
  gameLogout: () => location.reload(),
  isOpenCharge: (callback, receiver) => callback.call(receiver, true),
  msgSecCheck: (text, callback) => callback(isCleanText(text)),

  onShow,

  openUrl(url) {
    const target = URL.parse(url, location.href);
    if (target && WEB_PROTOCOLS.includes(target.protocol)) window.open(target, "_blank", "noopener");
  },

  // Only the type is logged: the data may identify the player.
  gameReport(type, _data, callback, receiver) {
    console.debug(`Platform report "${type}"`);
    callback?.call(receiver);
  },

  async request({ url, requestType }, callback, receiver) {
    // A network error and a body that is not JSON both end as `FAILED`. The callback stands
    // outside this chain, so its own exception cannot make it run twice.
    const answer = await fetch(url, { method: requestType })
      .then(async (response) => (response.ok ? { code: DONE, data: await response.json() } : { code: FAILED }))
      .catch(() => ({ code: FAILED }));
    callback.call(receiver, answer);
  },

  searchExtraAction(name) {
    const action = offeredAction(name);
    return action && { status: action.status?.() ?? 0 };
  },

  async gameExtraAction(name, params = {}, callback, receiver) {
    // Being async, this turns even a synchronous throw into a rejection for the `catch`. An
    // unknown action gives `undefined`, which is reported as `FAILED`.
    const run = async () => offeredAction(name)?.run(params);
    const succeeded = await run().catch(() => false);
    callback?.call(receiver, { retCode: succeeded ? DONE : FAILED });
  },
};
