import { Component, column, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, ONE_LINE } from "@/widgets/theme";
import type { WorldRankEntry } from "../protocol";

const roleSkin = skin("TaskWorldchapterRole", () => {
  const head = headView();
  const nameTxt = caption(ONE_LINE);
  return { root: column({ width: 130, align: "center" }, head, nameTxt), parts: { head, nameTxt } };
});

/** A player who is travelling through a world chapter. */
export class TaskWorldchapterRole extends Component<PartsOf<typeof roleSkin>> {
  constructor() {
    super(roleSkin);
    this.visible = false;
  }

  set rankVo(entry: WorldRankEntry | undefined) {
    this.visible = entry !== undefined;
    if (!entry) return;
    this.parts.head.player = entry;
    this.parts.nameTxt.text = entry.name;
  }
}
