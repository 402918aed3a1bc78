import { PLAIN_ATTACK_ID } from "@/battle/records/skillTables";
import { DEVIL_SKILL } from "@/guild/devil/rules";
import { PLACES, SQUADS } from "@/guild/formation/stands";
import {
  allFront,
  type FormationFight,
  type FormationStep,
  noteFall,
  relieve,
  standing,
  wound,
} from "../formation/formation";

/** A demon casts with every sixth step, and readies the skill in the one before. */
const INTERVAL = 6;
/** What it takes of everybody's life, while all places before the demon are held. */
const SHARE = 0.05;

export const isSkillNext = ({ step }: FormationFight): boolean => step % INTERVAL === INTERVAL - 1;

/** Adds to a step what the demon's great skill does in it. */
export function castDevilSkill(fight: FormationFight, step: FormationStep): void {
  const [own, { boss }] = fight.armies;
  const targets = allFront(own).filter(standing);
  if (!boss || boss.left <= 0 || targets.length === 0) return;
  if (isSkillNext(fight)) {
    const blow = step.attacks.find(({ u }) => u === boss.id);
    if (blow) blow.nsid = DEVIL_SKILL;
  }
  if (fight.step % INTERVAL !== 0) return;
  const share = (SHARE * targets.length) / (PLACES * SQUADS.length);
  const l = targets.map((target) => wound(target, share));
  for (const target of targets) noteFall(undefined, target, step.falls, boss.id);
  step.attacks.push({ u: boss.id, st: PLAIN_ATTACK_ID, csid: DEVIL_SKILL, c: 1, l });
  if (relieve(fight)) step.hasRelieved = true;
}
