import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { GApp } from "@/core/GApp";
import { BigSkillBar } from "@/mainui/footer/BigSkillBar";
import { act, enterBy, type GuideStep, leftOf, NoviceRoute, pause, type Tip, until } from "../route";
import { NoviceNodeMainBoss } from "../task/guideNodes";

const BOSS_ENTRANCE_MS = 1500;
const TRANSFORMATION_TRACK = 309;
const DEFAULT_GAUGE = 1000;
const FULL_GAUGE_MS = 80;

/** Calls the task's boss, and has the player transform against it. */
export class NoviceNodeTurnupSkill extends NoviceNodeMainBoss {
  protected override route(): GuideStep[] {
    return [...super.route(), pause(BOSS_ENTRANCE_MS), ...castTransformation(leftOf("novice23"))];
  }
}

/** In a boss fight: hurries the transformation's gauge, and has the player use it when it is full. */
export class NoviceNodeHenShin extends NoviceRoute {
  protected override canDisplay(): boolean {
    return true;
  }

  protected route(): GuideStep[] {
    if (!transformationButton()) return [];
    const gauge = gaugeSize();
    return [
      act(() => hurryGauge(gauge)),
      until(() => App.player.playerBattleVo.henshin_power >= gauge),
      pause(FULL_GAUGE_MS),
      act(() => App.ui.closeAll()),
      ...castTransformation(leftOf("novice23")),
    ];
  }
}

const transformationButton = () => BigSkillBar.instance.transformationItem;

/** The gauge is filled and the skill made ready, so that the button's own tap casts it. */
function castTransformation(tip: Tip): GuideStep[] {
  const endCooldown = () => {
    const skill = transformationButton()?.data;
    if (skill) skill.atkTime = GApp.timer;
    App.player.playerBattleVo.henshin_power = gaugeSize();
  };
  return [act(endCooldown), enterBy(transformationButton, tip)];
}

function gaugeSize(): number {
  const row = UpgradeTempCate.getTempByParams(TRANSFORMATION_TRACK, 1, 1);
  return TemplateManager.getSkillTempById((row?.skillid ?? 0) + 1)?.p1 || DEFAULT_GAUGE;
}

function hurryGauge(gauge: number): void {
  const { playerBattleData, playerBattleVo } = App.player;
  playerBattleData.toBuffAttr({ henshin_charge: 5 * Math.trunc(gauge / 6), henshin_power: 0 });
  playerBattleVo.henshin_et = GApp.timer;
}
