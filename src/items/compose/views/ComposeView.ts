/*
 * Lets the player pick a recipe from a tree and compose it. A tap on a sub category comes back as
 * an event, which fills the recipe list; the selected recipe then sets the bench, the counter and
 * the cost. Composing only sends a request: the effects wait for the result event, and the counts
 * for the material events. The list's selection is the one record of the current recipe.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { ForgeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { isStackable } from "@/core/goods/rules";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Container, PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { type RecipeTree, recipesIn } from "../ComposeManager";
import { MATERIAL_EVENTS } from "../materialEvents";
import { materialSlots } from "../rules";
import { composeViewSkin, MATERIAL_SLOTS } from "./ComposeView.skin";
import { SmeltingLeftItem } from "./SmeltingLeftItem";

const COMPOSE_PAUSE_MS = 1000;

const canCompose = (recipe: ForgeTemp) => App.compose.checkCanCompose(recipe);

/** Composes the recipes of a tree: its categories on the left, those of the chosen one on top, and the bench below. */
export class ComposeView extends BaseUI<PartsOf<typeof composeViewSkin>> {
  private readonly guard = new TapGuard(COMPOSE_PAUSE_MS);
  private readonly branches: SmeltingLeftItem[];

  constructor(
    id: string,
    private readonly tree: RecipeTree,
  ) {
    super(id, composeViewSkin);
    // Object keys are strings, while the branches work with numbers.
    this.branches = Object.entries(tree).map(([category, subs]) => new SmeltingLeftItem(Number(category), subs));
    for (const branch of this.branches) this.parts.categories.addChild(branch);
  }

  protected get currTemp(): ForgeTemp | undefined {
    return this.parts.recipeList.selectedItem;
  }

  protected override initEvent(): void {
    const { recipeList, counter, composeBtn } = this.parts;
    // The arrow keeps the event's own argument from being taken for `count`.
    this.addEnginEvent(recipeList, "change", () => this.showRecipe());
    this.addEnginEvent(counter, "change", this.showCost);
    this.onTap(composeBtn, this.compose);
    // Another tree's page may lie beside this one.
    this.addGevent(GEvent.COMDISPATCH_DATA, (category, sub) => {
      if (this.tree[category]?.[sub]) this.showCategory(category, sub);
    });
    // Passes on the count chosen so far, or each change of materials would set it back to the most
    // that can be made.
    this.refreshOn(MATERIAL_EVENTS, () => this.showRecipe(counter.selectedCount));
    // The player may have moved on to another recipe before the result arrives; then nothing
    // plays.
    this.addGevent(GEvent.COMPOSE_RESULT, ({ recipeId, success }) => {
      if (success && recipeId === this.currTemp?.id) this.playComEff();
    });
  }

  /** Starts at the first thing that can be made. */
  protected override initData(): void {
    const recipes = recipesIn(this.tree);
    const first = recipes.find(canCompose) ?? recipes[0];
    // An empty tree ends up at 0, 0, which shows an empty list.
    this.showCategory(first?.p1 ?? 0, first?.p2 ?? 0);
    this.revealCategory();
  }

  /** The tree may be longer than its panel. */
  private revealCategory(): void {
    const { treeScroller } = this.parts;
    // The positions read below must already reflect the selection just made.
    this.validateNow();
    for (const branch of this.branches) {
      const button = branch.selectedButton;
      // Puts the button's lower edge at the bottom of the panel: 300 + 80 + 40 - 350 scrolls by
      // 70.
      if (button) treeScroller.scrollV = branch.y + button.y + button.height - treeScroller.height;
    }
  }

  private showCategory(category: number, sub: number): void {
    // Sorts a copy, as the tree is shared with its owner. A recipe without `sort` counts as 0.
    const recipes = (this.tree[category]?.[sub] ?? []).toSorted((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    for (const branch of this.branches) branch.markSelected(category, sub);
    this.parts.recipeList.items = recipes;
    // `findIndex` gives -1 when nothing can be made; the first recipe is selected then.
    this.parts.recipeList.selectedIndex = Math.max(0, recipes.findIndex(canCompose));
    // Called outright, since the index may be 0 before and after although the recipes differ.
    this.showRecipe();
    TweenPlugin.showRewardTween(this.parts.productGroup);
  }

  /** @param count By default, as many as can be made. */
  private showRecipe(count = Number.POSITIVE_INFINITY): void {
    const { product, nameTxt, materials, wornHint, counter, composeBtn } = this.parts;
    const recipe = this.currTemp;
    const goods = recipe && new GoodsInfo(recipe.nmat, 1);
    const shown = recipe ? shownMaterials(recipe) : [];
    product.data = goods;
    nameTxt.set({ text: goods?.name || recipe?.name || "", quality: goods?.quality ?? 0 });
    for (const [index, slot] of materials.entries()) {
      const material = shown[index];
      slot.set({ data: material?.goods, gray: material?.missing ?? false, visible: material !== undefined });
    }
    wornHint.visible = goods?.isEquip ?? false;
    // The ceiling must be set before the count, which may be infinite, and the cost comes last
    // because it multiplies the selected count.
    counter.maxCount = recipe ? App.compose.getComposeNum(recipe) : 0;
    counter.updateSelectedCount(count);
    showRedPoint(composeBtn, recipe !== undefined && canCompose(recipe));
    this.showCost();
  }

  private showCost(): void {
    const { cost, counter } = this.parts;
    const { mat4: tid, ct4 = 0 } = this.currTemp ?? {};
    cost.visible = Boolean(tid);
    if (tid) cost.cost = { tid, count: ct4 * counter.selectedCount };
  }

  private compose(): void {
    const { maxCount, selectedCount } = this.parts.counter;
    if (!this.currTemp || this.guard.waiting) return;
    if (maxCount <= 0) {
      showTip("smelting37");
      return;
    }
    // Comes after the checks, so a tap that only brings up the tip doesn't start the pause.
    this.guard.accept();
    GoodsMsgProxy.sendBaseCompose(this.currTemp.id, selectedCount);
  }

  private playComEff(): void {
    if (!this.visible) return;
    burst(this.parts.productGroup, EffectData.QIANGHUA);
    for (const slot of this.parts.materials) burst(slot, EffectData.APERTURE_MC);
    SuccessTips.playEffect(SuccessTips.hecheng);
  }
}

function burst(host: Container, effect: string): void {
  host.addChild(App.uiEffFactory.getBurst(effect, host.width / 2, host.height / 2));
}

/** Single pieces take a slot each, dimmed where one is missing; other materials show held against needed. */
function shownMaterials(recipe: ForgeTemp): { goods: GoodsInfo; missing?: boolean }[] {
  // Cuts before it filters, so that with only `mat1` and `mat4` set the cost doesn't move up into
  // a slot.
  const needs = materialSlots(recipe)
    .slice(0, MATERIAL_SLOTS)
    .filter((need) => need !== undefined);
  return needs.flatMap((need) => {
    if (isStackable(need.tid)) return { goods: GoodsInfo.costOf(need) };
    const pieces = App.compose.getMaterials(recipe, need.tid);
    // With 3 needed and 2 held, the third slot gets a made-up piece and is marked missing, as
    // index 2 is not below 2.
    return Array.from({ length: need.count }, (_, index) => ({
      goods: pieces[index] ?? new GoodsInfo(need.tid, 1),
      missing: index >= pieces.length,
    }));
  });
}
