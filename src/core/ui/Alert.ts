import type { DisplayObject } from "@/engine";
import { App } from "../App";
import type { GoodsInfo } from "../goods/GoodsInfo";
import { Language } from "../text/Language";
import type { Popup } from "./screens/screenTypes";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Closes the alert with a go-to link. */
    ALERT_CLOSE: [];
  }
}

export interface AlertOptions {
  title?: string;
  /** `Alert.YES` alone makes a notice; the default is a question. */
  buttons?: number;
  yesLabel?: string;
  confirm?(): void;
  cancel?(): void;
  /** Hands over the confirming button, for a guide to point at. */
  shown?(yesBtn: DisplayObject): void;
  /** Offers "do not ask again" under this key. Once the player has chosen that, `confirm` runs without a dialog. */
  promptKey?: number;
  /** Whether that box starts ticked; it does unless told otherwise. */
  promptDefault?: boolean;
  /** The server second from which on the question is moot. It then closes unanswered. */
  endSecond?: number;
}

export interface AlertGoods {
  id: number;
  count: number;
}

export interface GoodsAlertOptions extends AlertOptions {
  /** What will be spent. */
  cost?: AlertGoods;
  /** What it yields. A piece shows all its own values. */
  goods?: readonly (AlertGoods | GoodsInfo)[];
}

export interface JumpAlertOptions extends AlertOptions {
  /** The go-to link that a tap on the message follows. */
  jumpid?: number;
  /** What the place is opened with. */
  jumpParams?: readonly unknown[];
}

/** What an alert's view is opened with. */
export type AlertRequest<Options extends AlertOptions = AlertOptions> = Options & {
  message: string;
  title: string;
  buttons: number;
};

type AlertKind = "BaseAlert" | "BaseUpgradeAlert" | "JumpAlert";

const TITLE_TEXT = "5";
const shown = new Map<AlertKind, { request: AlertRequest; popup: Promise<Popup | undefined> }>();

/**
 * Questions and notices in rich text. A newer question takes the place of the last one of its kind, as that can be asked
 * again. A notice stays beneath, or the player would never read it.
 */
export const Alert = {
  YES: 1,
  NO: 2,

  /** The prompt keys that the player has answered, and whether not to ask again. It lasts until the game closes. */
  PromptDict: new Map<number, boolean>(),

  show(message: string, options: AlertOptions = {}): void {
    present("BaseAlert", message, options);
  },

  /** Like `show`, for a question that events may overtake. Gives the function that takes it back unanswered. */
  offer(message: string, options: AlertOptions): () => void {
    present("BaseAlert", message, options);
    const alert = shown.get("BaseAlert");
    return () => void alert?.popup.then((popup) => popup?.dispose());
  },

  /** Confirms spending an item for a result that is shown as goods. */
  showFn(message: string, options: GoodsAlertOptions): void {
    present("BaseUpgradeAlert", message, options);
  },

  showJump(message: string, options: JumpAlertOptions): void {
    present("JumpAlert", message, options);
  },
};

function present(kind: AlertKind, message: string, options: AlertOptions): void {
  const skipPrompt = options.promptKey ? Alert.PromptDict.get(options.promptKey) : undefined;
  if (skipPrompt) {
    options.confirm?.();
    return;
  }
  const request: AlertRequest = {
    ...options,
    message,
    title: options.title || Language.getString(TITLE_TEXT),
    buttons: options.buttons || Alert.YES | Alert.NO,
    promptDefault: skipPrompt ?? options.promptDefault ?? true,
  };
  const previous = shown.get(kind);
  const isUnread = previous?.request.buttons === Alert.YES && previous.request.message !== message;
  if (!isUnread) void previous?.popup.then((popup) => popup?.dispose());
  shown.set(kind, { request, popup: App.ui.showPopupByName(kind, [request]) });
}
