/*
 * Lets the user tick one template, space by space, and hands it on to the light effect's
 * configuration page. The route brings the scheme and the screen chosen before; the store brings
 * the list and the choice. Pressing the right-hand text joins the two into the parameters of the
 * next page.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { Caption } from "../../../base/widget/row/Caption";
import { CardTick } from "../../../base/widget/row/CardTick";
import { LoadView } from "../../../base/widget/state/LoadView";
import type { SelectGroupTemplateStore } from "./SelectGroupTemplateStore";
import type { DynamicScheme } from "./SelectLargeScreen";
import { strings } from "./strings";
import { TemplateCard } from "./TemplateCard";

/** Chooses the template on whose lamps a light effect plays. */
export class SelectGroupTemplate extends BasePage<
  { SelectGroupTemplateStore: typeof SelectGroupTemplateStore },
  DynamicScheme & { largeScreenIotId: string }
> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.chooseTemplate, rightText: strings.sure };
  }

  override onOpen(): void {
    const { SelectGroupTemplateStore: store } = this.props;
    // The store's load drops spaces without templates, so no caption stands here without cards
    // below it.
    this.holdStore(store, () => store.getList());
  }

  override onRightPress(): void {
    const { SelectGroupTemplateStore: store, navigation, route } = this.props;
    // With no choice, also after a second tap has taken it back, the page shows a toast and stays.
    if (!store.selectGroup) return CommonModal.showShort(strings.chooseTemplateFirst);
    const { sceneType, sceneId, largeScreenIotId } = route.params;
    const { source: lightGroupTemplateSource, lightGroupTemplateId } = store.selectGroup;
    // replace puts the next page in this one's place, so going back from there doesn't return to
    // the choice.
    navigation.replace("LightBoxConfigPage", {
      sceneType,
      sceneId,
      largeScreenIotId,
      lightGroupTemplateSource,
      lightGroupTemplateId,
    });
  }

  override renderContent(): React.ReactNode {
    // isSelect compares template ids, not objects, so the tick survives a reload that delivers new
    // objects for the same templates. At most one card is ticked, as the store keeps a single
    // choice.
    const { SelectGroupTemplateStore: store } = this.props;
    return (
      <LoadView of={store.list}>
        {(spaces) => (
          <PageScroll>
            {spaces.map(({ spaceTemplateName = "", lightGroupTemplateVos }, index) => (
              <React.Fragment key={index}>
                <Caption text={spaceTemplateName} />
                {lightGroupTemplateVos?.map((template, i) => (
                  <TemplateCard key={i} template={template}>
                    <CardTick
                      size="big"
                      leftTitle={template.lightGroupTemplateName}
                      isTick={store.isSelect(template)}
                      onPressEvent={() => store.setSelectGroup(template)}
                    />
                  </TemplateCard>
                ))}
              </React.Fragment>
            ))}
          </PageScroll>
        )}
      </LoadView>
    );
  }
}
