import type { Id } from "../../base/cloud/records";
import { meshFaultOf } from "../../base/dialog/ErrorCode";
import type { MeshGroupResult } from "../../base/host/mesh";
import { isSuccess } from "../../base/host/reply";
import { deleteGroupDevice, joinGroup } from "../../base/plugin/meshCommands";
import { FaultTable } from "../../base/store/FaultTable";
import { createStore } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { BindLoop } from "../../base/store/BindLoop";
import { elementKey } from "../../base/store/Selection";
import { type BindableMotor, bindCurtainDevice, bindMotor, type BindResult, unbindMotor } from "../cloud";
import { strings } from "../strings";
import { type Key, KeyMotorsStore } from "./KeyMotorsStore";
import { afterTap, MOTOR_STATUS, type MotorEntry, type MotorStatus, TO_BIND, TO_UNBIND } from "./status";

const { NEED_BIND, BIND_SUCCESS, BIND_FAIL, UNBIND_FAIL, NEED_UNBIND } = MOTOR_STATUS;

/**
 * Binds and unbinds the motors of a key one by one, each with a state and a retry. A phone that is linked changes the mesh
 * group itself and then tells the cloud; any other leaves all to the cloud.
 */
export class BindListSource extends KeyMotorsStore {
  readonly loop = new BindLoop<BindableMotor, MotorStatus>();
  private readonly faults = new FaultTable();
  /** A motor is bound or has been, so the key is in its group. */
  private hasBind = false;

  override initData(index?: number): void {
    super.initData(index);
    this.faults.fetch();
  }

  protected override takeMotors(motors: BindableMotor[]): void {
    const bound = motors.filter(({ bind }) => bind).map(elementKey);
    this.loop.add(motors);
    // what the user has picked stays when the list comes again
    for (const motor of this.loop.having(BIND_SUCCESS, undefined))
      this.loop.mark(motor, bound.includes(elementKey(motor)) ? BIND_SUCCESS : undefined);
    this.hasBind = motors.some(({ bind }) => bind);
  }

  /** Until then a change needs the panel too, not only the motors. */
  private get hasGroup(): boolean {
    return this.hasBind && this.keyAddress !== "";
  }

  selectDevice(motor: MotorEntry): void {
    if (!this.loop.isRunning) this.loop.mark(motor, afterTap(motor.DEVICE_STATUS));
  }

  /** Carries out all that is picked, and all that has failed before. The rows tell the outcomes. */
  async onSure(): Promise<void> {
    await this.change({ loading: strings.working, needsPanel: !this.hasGroup }, async (key) => {
      const toBind = this.loop.having(NEED_BIND, BIND_FAIL);
      const toUnbind = this.loop.having(NEED_UNBIND, UNBIND_FAIL);
      if (toBind.length + toUnbind.length === 0) refuse(strings.nothingToDo);
      const address = this.hasGroup ? this.groupAddress : await this.setUpGroup(key);
      if (key.visit.over) return;
      const bound = await this.bind(key, address, toBind);
      if (!bound) return;
      this.hasBind ||= bound.done > 0;
      await this.unbind(key, address, toUnbind);
    });
  }

  async retryAction(motor: MotorEntry): Promise<void> {
    await this.change({ loading: strings.retrying, needsPanel: !this.hasGroup }, (key) =>
      motor.DEVICE_STATUS === BIND_FAIL
        ? this.bind(key, this.groupAddress, [motor])
        : this.unbind(key, this.groupAddress, [motor]),
    );
  }

  private async setUpGroup(key: Key): Promise<Id> {
    const address = await this.needAddress();
    const { failure } = await attempt(() =>
      key.isLinked
        ? this.overMesh(joinGroup(key.deviceName, address, key.elementId, true), strings.notBound)
        : inCloud(bindCurtainDevice(requestOf(key, address))),
    );
    if (failure) refuse(key.nickName + (failure.message || strings.notBound));
    this.noteGroup(key, address);
    return address;
  }

  private bind(key: Key, address: Id, motors: BindableMotor[]) {
    return this.loop.run(motors, TO_BIND, async (motor) => {
      if (key.isLinked)
        await this.overMesh(joinGroup(motor.deviceName, address, motor.element, false), strings.notBound);
      await inCloud(bindMotor(motorRequestOf(key, address, motor)));
    });
  }

  private unbind(key: Key, address: Id, motors: BindableMotor[]) {
    return this.loop.run(motors, TO_UNBIND, async (motor) => {
      if (key.isLinked)
        await this.overMesh(deleteGroupDevice(motor.deviceName, motor.element, address), strings.notUnbound);
      await inCloud(unbindMotor(motorRequestOf(key, address, motor)));
    });
  }

  private async overMesh(step: Promise<MeshGroupResult>, unknownFault: string): Promise<void> {
    const answer = await step;
    if (!isSuccess(answer)) refuse(meshFaultOf(answer, this.faults.value) || unknownFault);
  }
}

/** An answer without a verdict is a failure too. */
async function inCloud(request: Promise<{ result: BindResult }>): Promise<void> {
  const { statusCode, faultTypeName } = (await request).result?.detail ?? {};
  if (parseInt(String(statusCode), 10) !== 0) refuse(faultTypeName);
}

const requestOf = ({ iotId, elementId, isLinked }: Key, groupAddress: Id) => ({
  curtainIotId: iotId,
  curtainElementId: elementId,
  groupAddress,
  online: !isLinked,
});

const motorRequestOf = (key: Key, address: Id, { iotId, element }: BindableMotor) => ({
  ...requestOf(key, address),
  curtainmotorIotId: iotId,
  curtainmotorElementId: element,
});

export const BindListStore = createStore(BindListSource);
