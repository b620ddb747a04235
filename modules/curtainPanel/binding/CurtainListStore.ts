import { action, observableRef } from "mobx";
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { showFailure } from "../../base/dialog/runAction";
import { hasCode, isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { deleteGroupDevice, joinGroup } from "../../base/plugin/meshCommands";
import { createStore } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { System } from "../../base/util/System";
import { type BindableMotor, bindCurtain, reportBlutooth } from "../cloud";
import { strings } from "../strings";
import { type Key, KeyMotorsStore } from "./KeyMotorsStore";

/** The host's code for a change that the device had made before. */
const ALREADY_SO = 60133;

const log = (step: string, detail: unknown) => System.SystemPrintf("curtainListStore", step, detail);

/** The list-style way to bind: the user ticks the motors of a key, and the cloud is told the whole set at once. */
export class CurtainListSource extends KeyMotorsStore {
  /** As the user has ticked them; `motors` is as they were loaded. */
  @observableRef accessor mList: readonly BindableMotor[] = [];

  override initData(index?: number): void {
    super.initData(index);
    // ahead of time; a confirmation asks again if this fails
    void attempt(() => this.needAddress());
  }

  protected override takeMotors(motors: BindableMotor[]): void {
    this.mList = motors;
  }

  @action chooseOrCancelCuratin(position: number): void {
    this.mList = this.mList.map((motor, i) => (i === position ? { ...motor, bind: motor.bind ? 0 : 1 } : motor));
  }

  async sureClickBtnEvent(): Promise<void> {
    const { mList: wanted, motors } = this;
    if (wanted.length === 0) return CommonModal.showShort(strings.nothingToDo);
    // a new group is empty, whatever the list calls bound
    const members = this.keyAddress ? motors.value : [];
    const changes = wanted.filter(({ bind }, i) => (bind ? !members[i]?.bind : motors.value[i]?.bind));
    const isFirst = changes.some(({ bind }) => bind) && !members.some(({ bind }) => bind);
    const { value: pass } = await this.change({ loading: strings.working, needsPanel: true }, async (key) => {
      const address = await this.needAddress();
      if (key.isLinked && isFirst) {
        const answer = await joinGroup(key.deviceName, address, key.elementId, true);
        log("面板入组", answer);
        if (!isSuccess(answer)) refuse(strings.keyNotBound);
        this.noteGroup(key, address);
      }
      return this.carryOut({ key, address, wanted, changes: key.isLinked ? changes : [] });
    });
    await this.offerRetry(pass);
  }

  /** Answers with what is left to do. A motor that refused is reported as it really is. */
  private async carryOut(pass: Pass): Promise<Pass> {
    const { key, address: groupAddress, wanted } = pass;
    const failed = await sendMeshCommandToCurtains(pass);
    const bound = wanted.filter((motor) => (failed.includes(motor) ? !motor.bind : motor.bind));
    const curtainmotors = [...new Set(bound.map(({ iotId }) => iotId))].map((curtainmotorIotId) => ({
      curtainmotorIotId,
      curtainmotorElementId: null,
    }));
    const told = attempt(() => bindCurtain(key.iotId, key.elementId, { curtainmotors, groupAddress, bind: 1 }));
    const details = failed.map((motor) => ({ ...motor, msg: motor.bind ? strings.notBound : strings.notUnbound }));
    if (details.length > 0) void attempt(() => reportBlutooth({ details }));
    const { ok, failure } = await told;
    log("上报绑定", failure ?? curtainmotors);
    if (ok) this.noteGroup(key, groupAddress);
    if (key.visit.over) return refuse();
    if (!ok) showFailure(failure);
    else if (failed.length === 0) CommonModal.showShort(strings.done);
    if (ok) await this.motors.reload();
    return { ...pass, changes: failed };
  }

  /** The list has been loaded again by now: the retry goes by the ticks that were confirmed. */
  private async offerRetry(pass?: Pass): Promise<void> {
    if (!pass?.changes.length) return;
    const isWanted = await confirm({ title: strings.askRetry(pass.changes.length), sure: strings.retry });
    if (!isWanted || pass.key.visit.over) return;
    const { value } = await this.change({ loading: strings.working, needsPanel: false }, () => this.carryOut(pass));
    await this.offerRetry(value);
  }
}

interface Pass {
  key: Key;
  address: Id;
  /** All motors, each with its tick. */
  wanted: readonly BindableMotor[];
  /** Those of them that the phone has to reach over the mesh. */
  changes: readonly BindableMotor[];
}

/** Answers with the motors that didn't take their change. */
async function sendMeshCommandToCurtains({ changes, address }: Pass): Promise<BindableMotor[]> {
  const failed: BindableMotor[] = [];
  for (const motor of changes) {
    const { bind, deviceName, element } = motor;
    const answer = await (bind
      ? joinGroup(deviceName, address, element, false)
      : deleteGroupDevice(deviceName, element, address));
    log(bind ? "电机入组" : "电机退组", answer);
    if (!hasCode(answer, 200, ALREADY_SO)) failed.push(motor);
  }
  return failed;
}

export const CurtainListStore = createStore(CurtainListSource);
