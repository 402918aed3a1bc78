/*
 * Displays worn decorations: titles, head views, a chat bubble and companions in several poses.
 * Build first merges sample rows into the template tables, because the views made after it are
 * given ids that those rows define. Small helpers then create a view, fill it through setData and
 * return it ready for the layout.
 */
import { upgradeTrack } from "@sandbox/content/core/upgradeTrack";
import { ANIMATED_GALLERY_ID, GALLERY_ID } from "@sandbox/content/widgets/galleryId";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DecorationType } from "@/core/player/DecorationType";
import { Sex } from "@/core/utils/StringConst";
import { group, row } from "@/engine";
import { ToggleBtnItem } from "@/widgets/buttons/ToggleBtnItem";
import { titleView } from "@/widgets/names/BaseAppellView";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, page, panel } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { type MiniCompanion, miniCompanion } from "@/world/avatar/figures/MiniSkgmBattleItem";
import { defineGalleryPage } from "../../GalleryPage";
import { section, spread } from "../../samples";
import { filledList } from "./sampleRecords";

const WORN = ANIMATED_GALLERY_ID;

/** The rows stay out of the content, where the lists of the players' own decorations would pick them up. */
function addSampleRows(): void {
  const tables = TemplateManager.allTemplateData;
  // Makes a track for each decoration type and one more for the gallery's own id, which the
  // companions use as their mtype.
  const rows = [...Object.values(DecorationType), GALLERY_ID].flatMap((masType) =>
    upgradeTrack({ masType, sonType: WORN, maxgrade: 1 }, () => ({ modulstr: "m102" })),
  );
  // Builds new tables by spreading the old ones, so the old table objects stay as they were. A
  // sample row wins over an existing one with the same key, and running this again replaces the
  // samples without doubling them.
  Object.assign(tables, {
    upgradetemp: { ...tables.upgradetemp, ...Object.fromEntries(rows.map((entry) => [entry.tid, entry])) },
    appelltemp: {
      ...tables.appelltemp,
      [GALLERY_ID]: { tid: GALLERY_ID, quality: 6 },
      [WORN]: { tid: WORN, quality: 7, animated: 1 },
    },
  });
  // Comes after the merge because it has to be handed the table that holds the sample rows.
  UpgradeTempCate.instance.setup(tables.upgradetemp);
}

function title(id: number) {
  const view = titleView();
  view.setData(id);
  return view;
}

function chatLine() {
  const bubble = chatFrame();
  bubble.setData(WORN, 400, 80);
  const words = bodyText({ text: "新换的气泡框，道友觉得如何？", x: 28, verticalCenter: 0 });
  return row({ gap: 8 }, headView({ player: { sex: Sex.GIRL, head: WORN, hfrm: WORN } }), group(bubble, words));
}

/**
 * Spreads the pose last, so a caller may override mtype and stype as well as add an action, scale
 * or direction; an empty pose leaves just the two ids.
 */
function companion(pose: Partial<MiniCompanion>) {
  const view = miniCompanion({ x: 40, y: 70 });
  view.setData({ mtype: GALLERY_ID, stype: WORN, ...pose });
  // Taken out of the layout, so the view keeps its place at 40, 70 inside a box of fixed size.
  return group({ width: 120, height: 130 }, view.set({ includeInLayout: false }));
}

export default defineGalleryPage({
  title: "装扮",
  needsGame: true,
  build() {
    // Has to run before the views below are built, since they look for the ids it adds.
    addSampleRows();
    const kinds = [2, 3, 4].map((index) => ({ index }));
    return page(
      filledList(ToggleBtnItem, kinds, { horizontal: true, requireSelection: true, justify: "center" }),
      section("称号", row({ justify: "evenly", align: "start" }, title(GALLERY_ID), title(WORN))),
      section(
        "头像与气泡",
        spread(
          headView({ player: { sex: Sex.GIRL, head: WORN } }),
          headView({ player: { sex: Sex.BOY, hfrm: WORN, svip: 20 } }),
        ),
        chatLine(),
      ),
      section(
        "伙伴",
        panel(
          spread(
            companion({}),
            companion({ action: AvatarConsts.ACTION_WALK, scale: 0.7 }),
            companion({ direct: AvatarConsts.L_L }),
          ),
        ),
      ),
    );
  },
});
