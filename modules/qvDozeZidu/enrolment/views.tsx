import { observer } from "mobx-react";
import * as React from "react";
import { Image, ImageBackground, StyleSheet, View } from "react-native";
import { scale, strings as common } from "../resource";
import { DoubleInput } from "./DoubleInput";
import { type Enrolment, ENROLSTEP } from "./Enrolment";
import { Guide } from "./Guide";
import { type Finger, Hand, nameOfFinger } from "./Hand";
import { images } from "./images";
import { ADDPASSSTEP, type PasswordSteps } from "./passwordStores";
import { strings } from "./strings";

// One view for each kind of key, on its own page as in the wizard.

interface PasswordViewProps {
  store: PasswordSteps;
  heading: string;
  /** Below the entry fields. */
  button?: string;
  onPassword: (password: string) => unknown;
}

export const PasswordView = observer(({ store, heading, button = strings.startIn, onPassword }: PasswordViewProps) =>
  store.step === ADDPASSSTEP.READY ? (
    <Guide
      picture={images.addPass()}
      heading={heading}
      remark={strings.passRule}
      hint={strings.passTwice}
      button={strings.startIn}
      onPress={() => store.setStep(ADDPASSSTEP.ADDPASS)}
    />
  ) : (
    <DoubleInput
      button={button}
      onPress={(read) => {
        const password = read();
        if (password) onPassword(password);
      }}
    />
  ),
);

interface EnrolViewProps {
  store: Enrolment;
  /** The lock holds the key, and the cloud its record. */
  onBound: () => void;
  /** Only in the wizard. */
  onSkip?: () => void;
}

export const FingerView = observer(({ store, onBound, onSkip }: EnrolViewProps) => {
  if (store.step === ENROLSTEP.NAMING)
    return <FingerNaming onSure={async (name) => (await store.bind(name)) && onBound()} />;
  if (store.step === ENROLSTEP.RUNNING)
    return (
      <Guide heading={strings.enterFinger} hint={store.isRepeat ? strings.sameArea : undefined}>
        <FingerPrint step={store.fingerIndex} />
      </Guide>
    );
  return (
    <Guide
      picture={images.addFinger()}
      heading={strings.enterFinger}
      hint={strings.fingerTip}
      button={strings.startRecord}
      onPress={() => store.start()}
      onSkip={onSkip}
    />
  );
});

/** Fills up with each press. */
function FingerPrint({ step }: { step: number }) {
  const picture = images.fingerPrint[step];
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={strings.presses}
      aria-valuemin={0}
      aria-valuemax={images.fingerPrint.length - 1}
      aria-valuenow={step}
    >
      {picture && <Image source={picture()} fadeDuration={0} style={styles.print} />}
    </View>
  );
}

function FingerNaming({ onSure }: { onSure: (name: string) => unknown }) {
  const [finger, setFinger] = React.useState<Finger>({ hand: 0, position: 0 });
  const name = nameOfFinger(finger);
  return (
    <Guide heading={name} button={common.nextStep} onPress={() => onSure(name)}>
      <Hand finger={finger} onChange={setFinger} />
    </Guide>
  );
}

export const FaceView = observer(({ store, onBound, onSkip }: EnrolViewProps) => {
  // also while the name is asked for
  if (store.step !== ENROLSTEP.RUNNING)
    return (
      <Guide
        picture={images.addFace()}
        heading={strings.enterFace}
        remark={strings.faceTip}
        button={onSkip ? strings.startRecord : strings.startIn}
        onPress={async () => (await store.start()) && (await store.askNameAndBind()) && onBound()}
        onSkip={onSkip}
      />
    );
  return (
    <Guide heading={strings.faceCamera} remark={strings.faceLimit}>
      <ImageBackground source={images.addFaceBorder()} style={styles.frame}>
        <Image source={images.addFaceTwo()} style={styles.face} />
      </ImageBackground>
    </Guide>
  );
});

const styles = StyleSheet.create({
  print: { width: scale(120), height: scale(120) },
  frame: { width: scale(220), height: scale(220), alignItems: "center", justifyContent: "center" },
  face: { width: scale(160), height: scale(160) },
});
