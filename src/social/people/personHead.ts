import { App } from "@/core/App";
import { type BaseHeadView, headView } from "@/widgets/names/BaseHeadView";

/** The head of somebody whom the player may want to know more about. A tap opens the profile. */
export function personHead(props?: Parameters<typeof headView>[0]): BaseHeadView {
  const head = headView(props);
  head.on("tap", () => {
    if (head.uid) App.chat.showPlayerInfoByUid(head.uid);
  });
  return head;
}
