import type { LaunchParams, PlatformSdk } from "@/core/host/PlatformSdk";

const ACCOUNT_KEY = "account";
const DONE = 0;
const FAILED = 1;

/** What the sandbox's content check refuses, so that the refusal can be seen. */
const FORBIDDEN_WORDS = /外挂|代练|管理员/;

/** The extra actions that a plain browser can do. Each answers whether it succeeded. */
const extraActions: Record<string, (params: { data?: string; content?: string }) => Promise<boolean>> = {
  contentCheck: async ({ content = "" }) => !FORBIDDEN_WORDS.test(content),
  async setClipboardData({ data = "" }) {
    await navigator.clipboard.writeText(data);
    return true;
  },
};

function urlParams(): LaunchParams {
  return Object.fromEntries(new URLSearchParams(location.search));
}

/** `?account=veteran` picks an account; otherwise each browser keeps a guest account of its own. */
function account(): string {
  const named = urlParams()[ACCOUNT_KEY];
  if (named) return named;
  const guest = localStorage.getItem(ACCOUNT_KEY) ?? `guest-${crypto.randomUUID().slice(0, 8)}`;
  localStorage.setItem(ACCOUNT_KEY, guest);
  return guest;
}

/** The platform SDK for a plain browser, where no shell or mini-game host provides one. */
export const browserSdk: PlatformSdk = {
  RES_TIMESTAMP: "sandbox",
  getWebVer: () => "sandbox",
  getResPath: () => import.meta.env.VITE_RESOURCE_ROOT,
  getSysPlatform: () => "browser",
  getAllURLParam: () => ({ ...urlParams(), snOpenId: account() }),
  getUrlParam: (key) => urlParams()[key] ?? "",
  getMiniLaunchOpt: () => ({ query: urlParams() }),
  getMenuButtonOffY: (_stageHeight, callback) => callback(0),

  loginGame: (callback, receiver) => callback.call(receiver, { data: browserSdk.getAllURLParam() }),
  gameLogout: () => location.reload(),
  openUrl: (url) => window.open(url, "_blank", "noopener"),
  isOpenCharge: (callback, receiver) => callback.call(receiver, true),
  msgSecCheck: (text, callback) => callback(!FORBIDDEN_WORDS.test(text)),

  gameReport(type, data, callback, receiver) {
    console.debug(`Platform report "${type}"`, data);
    callback?.call(receiver);
  },

  async request({ url, requestType }, callback, receiver) {
    const answer = await fetch(url, { method: requestType })
      .then(async (response) => (response.ok ? { code: DONE, data: await response.json() } : { code: FAILED }))
      .catch(() => ({ code: FAILED }));
    callback.call(receiver, answer);
  },

  searchExtraAction: (action) => (action in extraActions ? { status: 0 } : undefined),

  async gameExtraAction(action, params, callback, receiver) {
    const succeeded = await extraActions[action]?.(params ?? {}).catch(() => false);
    callback?.call(receiver, { retCode: succeeded ? DONE : FAILED });
  },
};
