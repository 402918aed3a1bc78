import { downloadText } from "@/engine";
import { vyr } from "./vyr";

export const GLog = {
  /** Offers the logger's kept lines as a file, for a player to attach to a fault report. */
  save(): void {
    downloadText("vyrlog.txt", ["log", ...vyr.$logList].join("\n"));
  },
};
