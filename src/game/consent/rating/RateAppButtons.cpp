#include "game/consent/rating/RateAppButtons.h"

#include "kit/sound/AudioName.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Emblem.h"
#include "kit/widgets/Shapes.h"

RateAppButtons LayOutRateApp(BaseDialogController& dialog)
{
    dialog.SetSounds(AudioName::RateUs, AudioName::DialogOut);
    Node& panel = dialog.Panel();
    AddEmblem(panel, 200, 200, "icons/cove");
    AddParagraph(panel, Place::TopRow(104, 404, 64, 64), "RateApp.Message");
    Button& rate = AddButton(
        panel, Place::Bottom({560, 152}, 192), Coral, "RateApp.Rate", {.Name = "RateButton", .Text = Style::Title});
    Button& later = AddButton(panel, Place::Bottom({560, 112}, 56), Paper, "RateApp.Later", {.Name = "LaterButton"});
    return {rate, later};
}
