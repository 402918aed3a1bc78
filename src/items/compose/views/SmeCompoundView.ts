/*
 * Shows the tree of `getSortEquipCompose` in an otherwise unchanged `ComposeView`.
 */
import { App } from "@/core/App";
import { ComposeView } from "./ComposeView";

/** The bag's compose tab. */
export class SmeCompoundView extends ComposeView {
  constructor() {
    super("SmeCompoundView", App.compose.getSortEquipCompose());
  }
}
