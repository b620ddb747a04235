/*
 * Maps the life of a pick: a tap moves a motor to a wanted state, a course takes it through doing
 * to done or failed, and the rows derive tick and colour from where it stands.
 */
import type { ValueOf } from "../../base/constant/ValueOf";
import { DEVICE_STATUS as SHARED } from "../../base/constant/link";
import { type Bound, type Course } from "../../base/store/BindLoop";
import type { BindableMotor } from "../cloud";

/** Where a motor stands with a key. Without a status it isn't bound, and nothing is to be done. */
export const MOTOR_STATUS = { ...SHARED, UNBIND_FAIL: 4, NEED_UNBIND: 5, BINDING: 6, UNBINDING: 7 } as const;
export type MotorStatus = ValueOf<typeof MOTOR_STATUS>;
export type MotorEntry = Bound<BindableMotor, MotorStatus>;

const { NEED_BIND, BIND_SUCCESS, BIND_FAIL, UNBIND_FAIL, NEED_UNBIND, BINDING, UNBINDING } = MOTOR_STATUS;

export const TO_BIND: Course<MotorStatus> = { doing: BINDING, done: BIND_SUCCESS, failed: BIND_FAIL, reason: "" };
export const TO_UNBIND: Course<MotorStatus> = { doing: UNBINDING, done: undefined, failed: UNBIND_FAIL, reason: "" };

/**
 * NEED_BIND has no entry, so a second tap clears the status and the motor is unbound as before.
 * The store takes no taps while its loop runs.
 */
const AFTER_TAP: Partial<Record<MotorStatus, MotorStatus>> = {
  [BIND_SUCCESS]: NEED_UNBIND,
  [BIND_FAIL]: NEED_BIND,
  [UNBIND_FAIL]: NEED_UNBIND,
  [NEED_UNBIND]: BIND_SUCCESS,
};

export const afterTap = (status?: MotorStatus) => (status ? AFTER_TAP[status] : NEED_BIND);

/**
 * A failed unbinding stays ticked, since the motor is still bound.
 */
export const isTicked = (status?: MotorStatus) =>
  [NEED_BIND, BINDING, BIND_SUCCESS, UNBIND_FAIL].some((ticked) => ticked === status);

export const hasFailed = (status?: MotorStatus) => status === BIND_FAIL || status === UNBIND_FAIL;
