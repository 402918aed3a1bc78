/*
 * Sets up the shared floor draw for the gods' space: its luck type, ticket, pictures and preview,
 * the event that tells of a change, and where the floor and the prizes won are read.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { FloorDrawView } from "@/draw/shared/views/FloorDrawView";
import { GODS_LUCK, GODS_TICKET } from "../protocol";
import { GodsSpaceDrawPreviewPop } from "./GodsSpaceDrawPreviewPop";

/** The draw of the gods' space, which goes from step to step. */
export class GodsSpacesDrawView extends FloorDrawView {
  constructor() {
    super("GodsSpacesDrawView", "GodsSpaceDrawSmallItem", {
      type: GODS_LUCK,
      ticket: GODS_TICKET,
      picture: (name) => `godsdraw_json.gsd_${name}_png`,
      changed: GEvent.GODS_SPACE_DRAW_UPDATE,
      // A function, so that each call reads the floor and the count as they are then.
      state: () => ({ floor: App.gsm.getDarwCurFloor(), left: App.gsm.getDrawBigCount() }),
      isWon: (step, place) => App.gsm.checkDrawHasGet(step, place),
      preview: () => App.ui.popup("GodsSpaceDrawFrame", GodsSpaceDrawPreviewPop, null),
    });
  }
}
