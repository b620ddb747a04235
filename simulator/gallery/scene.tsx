/*
 * Shows the empty-list notice and the double picker of the scene pages. Neither sample holds a
 * value: the button and the picker only report through `say`, and the picker's columns are plain
 * numbers.
 */
import * as React from "react";
import { images } from "../../modules/Scene/resource";
import { DoublePickModal, ListEmpty } from "../../modules/Scene/spare/widgets";
import { Sample } from "./Sample";

export function Scene() {
  return (
    <>
      <Sample name="ListEmpty">
        {({ say }) => (
          <ListEmpty image={images.noData()} title="还没有场景" btnText="创建场景" onPressEvent={say("onPressEvent")} />
        )}
      </Sample>
      <Sample name="DoublePickModal">
        {({ say }) => (
          <DoublePickModal leftData={[0, 1, 2, 3]} rightData={[0, 15, 30, 45]} onChangeEvent={say("onChangeEvent")} />
        )}
      </Sample>
    </>
  );
}
