/*
 * Builds a frame with one tab for each line of goals that has tasks. The task type is the key of
 * the tab and also picks its labels, its icon, its page and the check behind its dot.
 */
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { getNewServerBtnUrl } from "../newServerArt";
import { NEW_SERVER_EVENTS, presentLines } from "../newServerLines";
import { NewServerTaskView } from "./NewServerTaskView";

const lineTab = (type: number): Tab => ({
  key: type,
  label: `new_server_${type}`,
  title: "new_server_title",
  name: `new_server_${type}`,
  icon: (selected) => getNewServerBtnUrl(type, selected),
  page: () => new NewServerTaskView(type),
  redDot: { check: () => RedPointUtils.checkNewServerByType(type), events: NEW_SERVER_EVENTS },
});

/** The goals for the start on a server, line by line. */
export class NewServerFrame extends TabFrame {
  constructor(id: string) {
    // Passed as a function, so the lines are read from the task store when the tabs are asked for.
    super(id, () => presentLines().map(lineTab));
  }
}
