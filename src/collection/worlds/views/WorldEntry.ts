/*
 * A wide button with a picture, a label and a short note, plus a red point that looks after
 * itself. The texts arrive ready-made through show, which the owner has to call again whenever
 * they change; the dot is bound once in the constructor.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Button, column, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { caption, heading, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";

const entrySkin = skin("WorldEntry", () => {
  const picture = iconView({ width: 62, height: 62 });
  const labelDisplay = heading(ONE_LINE);
  const noteLab = caption(ONE_LINE);
  const iconDisplay = image({ right: 4, top: 4 });
  const plate = rowPlate({ left: 0, right: 0 }, picture, column({ flex: 1, gap: spacing.xs }, labelDisplay, noteLab));
  return { root: group({ height: 86 }, plate, iconDisplay), parts: { picture, labelDisplay, noteLab, iconDisplay } };
});

/** The way from a world's page to something that grows there, with a word on how far it has come. */
export class WorldEntry extends Button<PartsOf<typeof entrySkin>> {
  constructor(hasDot: () => boolean, events: readonly EventName[]) {
    super(entrySkin);
    // The condition is passed as a function, not as a result, so it can be asked again when one of
    // the events arrives.
    bindRedPoint(this, hasDot, events);
  }

  show(picture: string, label: string, note: string): void {
    this.label = label;
    this.parts.picture.source = picture;
    this.parts.noteLab.text = note;
  }
}
