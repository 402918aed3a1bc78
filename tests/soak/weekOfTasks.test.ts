import { it } from "vitest";
import { playWeek } from "./week/playWeek";

it("leads a newcomer who follows the tasks through his first week", { timeout: 0 }, () => playWeek("tasks"));
