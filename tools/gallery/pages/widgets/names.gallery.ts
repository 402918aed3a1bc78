/*
 * Displays name plates, quality labels, a title, badges, head views and a chat line. Several views
 * are made by a factory and filled by a setter afterwards, so the helpers do both steps before
 * returning a layout. The page then arranges their results in sections.
 */
import { GALLERY_ID } from "@sandbox/content/widgets/galleryId";
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { column, group, row } from "@/engine";
import { titleView } from "@/widgets/names/BaseAppellView";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { vipBadge } from "@/widgets/names/BaseVipView";
import {
  goodsNameGroup,
  legendNameGroup,
  nameGroup,
  shortNameGroup,
  writtenNameGroup,
} from "@/widgets/names/nameGroups";
import { qualityLabel, slantedQualityLabel } from "@/widgets/names/QualityLabel";
import { TextImgPlugin } from "@/widgets/rows/TextImgPlugin";
import { parseTextAndPictures } from "@/widgets/rows/TextImgTestPop";
import { page } from "@/widgets/theme";
import { defineGalleryPage } from "../../GalleryPage";
import { section, spread } from "../../samples";
import { curio } from "./sampleRecords";

function namePlates() {
  const pictured = [
    nameGroup({ qua: 4 }),
    nameGroup({ qua: 10 }),
    shortNameGroup({ qua: 7 }),
    legendNameGroup({ qua: 12 }),
  ];
  // The plates so far have a quality but no name; the same picture goes to all four, so what
  // differs between them is the plate.
  for (const plate of pictured) plate.setNameIcon(IconManager.getShikigamiName(GALLERY_ID));
  const written = writtenNameGroup({ qua: 6 });
  written.setNameLab("山河图");
  // Takes an item's template in place of a quality, and no setter call follows it here.
  const ofGoods = goodsNameGroup({ goodsTemp: curio(9).templateInfo });
  return row({ justify: "evenly", align: "start", padding: { top: 16 } }, written, ofGoods, ...pictured);
}

function honours() {
  const title = titleView();
  title.setData(GALLERY_ID);
  const badges = [3, 15, 19, 28].map((grade) => {
    // A display object has one place in the tree, so each grade needs a badge of its own.
    const badge = vipBadge();
    badge.setVipGrade(grade, grade);
    return badge;
  });
  return column({ gap: 12 }, title, spread(...badges));
}

function chatLine() {
  const bubble = chatFrame();
  bubble.setData(0, 400, 88);
  const words = new TextImgPlugin(356).set({ x: 26, y: 12 });
  // The line mixes words with a piece made of # and the gallery id, set off by bars. It goes
  // through the parser first because setData is given the parsed result and not the raw string.
  words.setData(parseTextAndPictures(`道友请留步|#${GALLERY_ID}|今晚八点青竹林首领现身，可愿与我结伴同行？`));
  return row({ gap: 8 }, headView({ player: { sex: Sex.GIRL } }), group(bubble, words));
}

export default defineGalleryPage({
  title: "名牌",
  needsGame: true,
  build: () =>
    page(
      spread(
        ...[3, 4, 5, 11].map((quality) => qualityLabel({ text: "青霜剑", quality, size: 22 })),
        slantedQualityLabel({ text: "太初神剑", quality: 11, size: 22 }),
      ),
      section("名牌", namePlates()),
      section(
        "头像与称号",
        spread(
          headView({ player: { sex: Sex.BOY, svip: 5 } }),
          headView({ player: { sex: Sex.GIRL, svip: 20 } }),
          headView({ player: {}, size: 56 }),
        ),
        honours(),
        chatLine(),
      ),
    ),
});
