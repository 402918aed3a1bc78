import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { smallPrimaryButton } from "@/widgets/theme";
import type { RaceTypes } from "../raceTypes";
import { RACE_EVENTS, raceOf } from "../rankRaces";

/** On a growth screen, the way to the running rank race that its track counts in. Without one it is hidden. */
export function rankTypeEnterBtn(types: RaceTypes) {
  const button = smallPrimaryButton("race_enter", { name: "RankTypeEnterBtn", visible: false });
  const refresh = () => button.set({ visible: raceOf(types) !== undefined });
  listenWhileAlive(button, RACE_EVENTS, refresh);
  button.on("tap", () => raceOf(types)?.race.open());
  refresh();
  return button;
}
