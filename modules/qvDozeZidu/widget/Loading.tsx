/*
 * Hands the loading image to Turning, at a fixed square size and with a turnMs of 2000.
 */
import * as React from "react";
import { Turning } from "../../base/widget/state/Turning";
import { scale } from "../resource";
import { cameraImages } from "../resource/cameraImages";

const size = { width: scale(56), height: scale(56) };

/** The spinner on a dark ground. */
export const Loading = () => <Turning source={cameraImages.loading()} turnMs={2000} style={size} />;
