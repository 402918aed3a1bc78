import { addJump } from "@/core/links/addJump";
import { TaskHelp } from "@/core/links/TaskHelp";
import { msgTip } from "@/core/ui/msgTip";
import { resources } from "@/engine";

/** Links of no feature, with their rows' texts. Each only says that it was followed. */
function addSampleLinks(openType?: number): void {
  const places = { 9001: "后山", 9002: "丹房" };
  for (const [id, place] of Object.entries(places)) addJump(Number(id), () => msgTip(`已到${place}`), { openType });
  Object.assign(resources.getJson<object>("output_json") ?? {}, places);
}

declare module "../driver/page/scope" {
  interface Scope {
    TaskHelp: typeof TaskHelp;
    addSampleLinks: typeof addSampleLinks;
  }
}

export { addSampleLinks, TaskHelp };
