/*
 * Shows the widgets that stand for a state: the Bluetooth link by status, progress, loading, and
 * the views for missing data or network. Each sits in a Sample, whose child is a function that
 * returns the view. Two of the lists are driven by data, the link constants and the table of empty
 * views, so a new entry in either gets its sample without further code.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { MESHBLUTOOTHLINKSTATUS } from "../../modules/base/constant/link";
import { images } from "../../modules/base/resource/images";
import { LoadFailed } from "../../modules/base/widget/state/Blank";
import { BlutoothLink } from "../../modules/base/widget/state/BlutoothLink";
import { ListEmpty } from "../../modules/base/widget/state/ListEmpty";
import { LoadingView } from "../../modules/base/widget/state/LoadingView";
import { NoDataWidget } from "../../modules/base/widget/state/NoDataWidget";
import { NoNetWorkView } from "../../modules/base/widget/state/NoNetWorkView";
import { ProgressRing } from "../../modules/base/widget/state/ProgressRing";
import { StatusItem } from "../../modules/base/widget/state/StatusItem";
import { Turning } from "../../modules/base/widget/state/Turning";
import { Sample } from "./Sample";

/**
 * Built once, when the module loads; React elements are immutable, so the same ones can serve each
 * render. A key is both the label and the React key of its sample. Nothing in here may read
 * `styles`, which gets its value only after this table is built.
 */
const empty = {
  NoNetWorkView: <NoNetWorkView />,
  NoDataWidget: <NoDataWidget />,
  "NoDataWidget with a remark": <NoDataWidget remark="您还未创建定时" />,
  ListEmpty: <ListEmpty noDataText="暂无设备" />,
  LoadFailed: <LoadFailed onRetry={() => {}} />,
};

/**
 * The ring takes its percentage and the text inside it separately, so 35 and "35%" have to be
 * changed together.
 */
export function Status() {
  return (
    <>
      {Object.entries(MESHBLUTOOTHLINKSTATUS).map(([name, status]) => (
        <Sample key={name} name={`BlutoothLink, ${name}`}>
          {({ say }) => <BlutoothLink linkNormal={status} onPressEvent={say("onPressEvent")} />}
        </Sample>
      ))}
      <Sample name="StatusItem">{() => <StatusItem />}</Sample>
      <Sample name="StatusItem, lineStatus off">{() => <StatusItem lineStatus={false} />}</Sample>
      <Sample name="ProgressRing">
        {() => (
          <ProgressRing label="进度" percent={35} size={96} stroke={6}>
            <Text style={styles.percent}>35%</Text>
          </ProgressRing>
        )}
      </Sample>
      <Sample name="Turning">
        {() => <Turning source={images.icon_loading()} turnMs={1000} style={styles.mark} />}
      </Sample>
      <Sample name="LoadingView">{() => <LoadingView />}</Sample>
      <Sample name="LoadingView, small and red">
        {() => <LoadingView size="small" loadColor="red" loadStr="拼命加载中..." />}
      </Sample>
      {Object.entries(empty).map(([name, view]) => (
        <Sample key={name} name={name}>
          {() => <View style={styles.page}>{view}</View>}
        </Sample>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ page: { height: 360 }, percent: { fontSize: 18 }, mark: { width: 24, height: 24 } });
