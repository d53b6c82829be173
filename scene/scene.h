// All that a new page needs. A page is a control that builds itself when it enters the tree:
//
//     class HelloPage : public Control {
//         void entered() override {
//             auto* column = add<ScrollArea>()->add<Column>(12);
//             column->add<Label>("Hello");
//             column->add<Button>("Close", [this] { remove(); })->wide();
//         }
//     };
//
//     stage().root().add<HelloPage>();
//
// Rows, columns and the rest arrange their children (containers.h); wide() and tall() let a control take the spare
// room. A handler may remove anything, its own page included. Whoever remembers a control keeps a Weak<T>.
#pragma once

#include "scene/button.h"
#include "scene/canvas.h"
#include "scene/containers.h"
#include "scene/control.h"
#include "scene/drawing.h"
#include "scene/label.h"
#include "scene/picture_view.h"
#include "scene/pictures.h"
#include "scene/scroll_area.h"
#include "scene/slider.h"
#include "scene/stage.h"
#include "scene/text.h"
#include "scene/text_field.h"
#include "scene/theme.h"
#include "scene/tween.h"
#include "scene/wait.h"
