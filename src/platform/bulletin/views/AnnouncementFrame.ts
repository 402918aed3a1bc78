/*
 * Puts the announcement board into a titled pop-up window. The frame adds no behaviour of its own:
 * the nested AnnouncementView handles the buttons, and its bulletin fetches its own text.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { AnnouncementView } from "./AnnouncementView";

const announcementFrameSkin = skin("AnnouncementFrame", () => {
  const frameGroup = popGroup("announcement_title", new AnnouncementView());
  return { root: frameGroup, parts: { frameGroup } };
});

/** The window of the announcement board. */
export class AnnouncementFrame extends BasePopFrame {
  constructor() {
    super("AnnouncementFrame", announcementFrameSkin);
  }
}
