import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language, type TextArgument } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { msgTip } from "@/core/ui/msgTip";
import { toChars } from "@/core/utils/basics";
import { escapeMarkup } from "@/engine/text/markup";
import type { ServerNotice } from "./protocol";

/** Floats a text of the language pack over the screen. */
export function showTip(key: string, ...args: TextArgument[]): void {
  msgTip(Language.getString(key, ...args));
}

/** Shows a text in a dialog that has only the confirm button. */
export function showNotice(text: string, confirm?: () => void): void {
  Alert.show(text, { buttons: Alert.YES, confirm });
}

/** Tells the player why the game is over; however the notice is closed, the game starts again at the login. */
export function showGameOver(key: string): void {
  const restart = () => location.reload();
  Alert.show(Language.getString(key), { buttons: Alert.YES, confirm: restart, cancel: restart });
}

/** A notice whose text has yet to come with the second wave of features waits for it. */
export function showServerNotice(notice: ServerNotice, show: (text: string) => void): void {
  if (App.common.sendOver || Language.find(notice.key) !== undefined) show(noticeText(notice));
  else DispatcherManager.addListener(GEvent.SEND_OVER, () => show(noticeText(notice)));
}

export function noticeText({ key, args = [] }: ServerNotice): string {
  const texts = args.map((arg) => (typeof arg === "object" ? TemplateManager.getGoodsTempsById(arg.tid)?.name : arg));
  return Language.getString(key, ...texts.map((text) => escapeMarkup(toChars(text))));
}
