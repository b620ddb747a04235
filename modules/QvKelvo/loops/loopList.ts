import { listOf } from "../../base/cloud/answers";
import type { LoopEntry, LoopLight } from "../../kit/trackLight/loops";

const MOST_LOOPS = 10;

export const isSameLight = (a: LoopLight, b: LoopLight) => a.lightType === b.lightType && a.lightId === b.lightId;

/** The cloud's list, in which an empty loop may lack its lights. A loop without a number would command all. */
export const loopsOf = (answer: LoopEntry[] | null): LoopEntry[] =>
  listOf(answer)
    .filter(({ loopNum }) => loopNum >= 1)
    .map((loop) => ({ ...loop, lightInfo: listOf(loop.lightInfo) }));

/** The number of the loop that a light opens when it is dropped below the last card; -1 when none is known to be empty. */
export const firstEmptyLoop = (loops: readonly LoopEntry[]): number =>
  loops.find(({ loopNum, lightNum }) => lightNum === 0 && loopNum >= 1 && loopNum <= MOST_LOOPS)?.loopNum ?? -1;

/** The list after a move. A read that the controller's event has started may have shown the move already. */
export function withMove(loops: readonly LoopEntry[], light: LoopLight, target: number): LoopEntry[] {
  const { lightType, lightId } = light;
  return loops.map((loop) => {
    const others = loop.lightInfo.filter((other) => !isSameLight(other, light));
    const isTarget = loop.loopNum === target;
    const hasLight = others.length < loop.lightInfo.length;
    if (isTarget === hasLight) return loop;
    return isTarget
      ? { ...loop, lightNum: loop.lightNum + 1, lightInfo: [...others, { lightId, lightType }] }
      : { ...loop, lightNum: loop.lightNum - 1, lightInfo: others };
  });
}
