import { list, scroller, skin } from "@/engine";
import { OutputItem } from "../buy/OutputItem";
import { popGroup } from "../frame/PopGroup";
import { sectionHeading } from "../theme";

/** The pop-up grows with its rows up to this, and then they scroll. */
const LIST_MAX_HEIGHT = 520;

export const taskSkipPopSkin = skin("TaskSkipPopUI", () => {
  const jumpList = list({ renderer: OutputItem, gap: 6 });
  const frameGroup = popGroup(
    "output01",
    sectionHeading("skill033"),
    scroller({ maxHeight: LIST_MAX_HEIGHT }, jumpList),
  );
  return { root: frameGroup, parts: { frameGroup, jumpList } };
});
