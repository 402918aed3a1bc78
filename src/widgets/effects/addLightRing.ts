import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import type { roundButton } from "../theme";
import { EffectData } from "./EffectData";

const DISC_MIDDLE = { x: 36, y: 32, includeInLayout: false } as const;

/** Sets a ring of light behind a round button's disc, where the display is rich enough for it. */
export function addLightRing({ parts }: ReturnType<typeof roundButton>): void {
  if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
  const ring = App.uiEffFactory.getMovieEffect().set(DISC_MIDDLE);
  parts.mainGroup.addChildAt(ring, 0).play(EffectData.TONGYONG);
}
