/*
 * Builds the blessing popup: a board with the path, the walking figure and a cloud, then the
 * reward of the chosen step, then the list of tasks. It only creates and places the pieces; the
 * popup's class fills them in and moves the figure and the cloud through the returned `parts`.
 */
import { group, image, type PartsOf, rect, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { claimList } from "@/widgets/kit/ClaimList";
import { caption, insetPanel, sectionHeading, spacing, stamp } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { STEP_PLACES, STEPS_PER_PAGE } from "../../blessing";
import { phantomArt } from "../../phantomArt";
import { PhantomBlessItem } from "./PhantomBlessItem";

/**
 * Exported because the popup's class works out the cloud's path from the same width.
 */
export const BOARD = { width: 474, height: 390 } as const;

export const blessSkin = skin("PhantomBlessPop", () => {
  // One page of boxes, reused for every page by giving them new indexes. A step without a
  // configured place falls back to the corner at 0, 0.
  const boxes = Array.from({ length: STEPS_PER_PAGE }, (_, index) => {
    const [x = 0, y = 0] = STEP_PLACES[index] ?? [];
    return new PhantomBlessItem().set({ x, y });
  });
  const road = image({ x: 0, y: 0, source: phantomArt("bless_path") });
  // One line for each box in the same order, so a line's position in the array is the step's place
  // on the page.
  const lines = boxes.map((_, step) => image({ x: 0, y: 0, source: phantomArt(`bless_line${step}`) }));
  const roleImg = new FigureView().set({ scale: 0.27, includeInLayout: false });
  // It waits just beyond the right edge, at x = 474, where the mask hides it. Starting 20 above
  // the board and being 40 taller, it overlaps the top and bottom by 20 each.
  const cloudImg = image({ x: BOARD.width, y: -20, height: BOARD.height + 40, source: phantomArt("bless_cloud") });
  const effectGroup = group({ ...BOARD, mask: rect({ ...BOARD }) }, cloudImg);
  // Later children lie on top: the figure covers the boxes, and the cloud covers everything while
  // the page changes.
  const board = group(
    BOARD,
    image({ ...BOARD, source: sceneryName("phantom_bless") }),
    road,
    ...lines,
    ...boxes,
    roleImg,
    effectGroup,
  );
  // An extra item outside the board, repeating the chosen step beside its reward.
  const selItem = new PhantomBlessItem();
  const lab0 = caption({ wordWrap: false });
  const lab1 = caption("preview1", { wordWrap: false });
  const rewardGroup = rewardStrip({ size: 60, justify: "end", flex: 1 });
  const takenImg = stamp("claim_taken", "jade");
  const rewards = row({ gap: spacing.md }, selItem, row({ gap: spacing.xs }, lab0, lab1), takenImg, rewardGroup);
  const taskList = claimList({ height: 180, flex: 0 });
  const frameGroup = popGroup(
    "phantom026",
    { padding: { top: 0, left: 24, right: 24, bottom: 26 } },
    board,
    sectionHeading("phantom024"),
    insetPanel({ padding: [8, 16] }, rewards),
    sectionHeading("phantom_bless_tasks"),
    taskList,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, lines, boxes, roleImg, cloudImg, selItem, rewardGroup, takenImg, lab0, lab1, taskList },
  };
});

export type BlessParts = PartsOf<typeof blessSkin>;
