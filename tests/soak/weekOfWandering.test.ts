import { it } from "vitest";
import { playWeek } from "./week/playWeek";

it("gives a newcomer who wanders about a first week, too", { timeout: 0 }, () => playWeek("wandering"));
