import { App } from "../App";

export interface MessageTip {
  show(text: string): void;
}

declare module "@/core/App" {
  interface AppMembers {
    msgtip: MessageTip;
  }
}

/** Floats one line of rich text in the middle of the screen. */
export function msgTip(text: string): void {
  App.msgtip.show(text);
}
