import { App } from "@/core/App";
import { Component, column, type PartsOf, skin } from "@/engine";
import type { RankEntry } from "@/social/ranks/protocol";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, ONE_LINE, spacing } from "@/widgets/theme";

const roleSkin = skin("TaskWorldchapterRole", () => {
  const head = headView();
  const nameTxt = caption(ONE_LINE);
  return { root: column({ width: 130, gap: spacing.sm, align: "center" }, head, nameTxt), parts: { head, nameTxt } };
});

/** A player who is travelling through a world chapter. */
export class TaskWorldchapterRole extends Component<PartsOf<typeof roleSkin>> {
  private uid = 0;

  constructor() {
    super(roleSkin);
    this.visible = false;
    this.parts.head.on("tap", () => App.chat.showPlayerInfoByUid(this.uid));
  }

  set rankVo(entry: RankEntry | undefined) {
    this.visible = entry !== undefined;
    if (!entry) return;
    this.uid = entry.uid ?? 0;
    this.parts.head.player = entry;
    this.parts.nameTxt.text = entry.name ?? "";
  }
}
