import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { UIConst } from "@/core/ui/UIConst";
import type { ChatVO } from "./ChatVO";

declare module "./ChatVO" {
  interface ChatItem {
    /** A proposal on the wall: what goes with it, and its id. */
    gift?: number;
    pid?: number;
  }
}

/** A proposal as the frame that answers it takes it. */
export interface Proposal {
  postId: number;
  gift: number;
  nickname: string;
  /** The power. */
  cap: number;
  content: string;
  sex: number;
  head: number;
  hfrm: number;
  svip: number;
}

/** Answers the proposal of a line. */
export function openCpPropose({ item, uid, name, text, fcap, sex, head, hfrm, svip }: ChatVO): void {
  if (!item) return;
  if (uid === App.playerVo.uid) {
    showTip("CP61");
    return;
  }
  const sender = { nickname: name, cap: fcap, sex: sex || 1, head: head || 1, hfrm: hfrm || 1, svip };
  const proposal: Proposal = { postId: item.pid ?? 0, gift: item.gift ?? 0, content: text, ...sender };
  void App.ui.showPopupByName("CpProposeFrame", [proposal], UIConst.CHAT);
}
