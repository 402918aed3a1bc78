/*
 * Checks where names land when casters stand close together or near an edge. Each cast leaves its
 * view on the shared layer, so later expectations depend on the earlier ones and on their order.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { GApp } from "@/core/GApp";
import { Texture } from "@/engine";
import { AvatarLayer } from "@/world/avatar/AvatarLayer";
import { SkillNameView } from "./SkillNameView";

await startTestApp(bareLayers);
GApp.avatarLayer = new AvatarLayer();

function cast(x: number, y: number) {
  const view = new SkillNameView();
  view.setName(Texture.blank(240, 60));
  view.start(x, y);
  return [view.x, view.y];
}

it("shows names whole and one over another, also when several cast at once beside the screen's edge", () => {
  // Puts the left edge of the screen at 1000 in the layer's own coordinates.
  GApp.avatarLayer.x = -1000;
  expect(cast(1040, 400)).toEqual([1120, 400]);
  expect(cast(1170, 410)).toEqual([1170, 344]);
  // Clamped to 1000 + 120, then lifted over the name at 400 to 344, and over the one there to 288.
  expect(cast(1100, 390)).toEqual([1120, 288]);
  // 250 from the nearest name is more than the width of 240, so the height stays.
  expect(cast(1500, 400)).toEqual([1420, 400]);
  // Whoever is out of sight does not call into the picture.
  expect(cast(900, 700)).toEqual([900, 700]);
});
