#include "app/composition/DialogTemplates.h"

#include "app/composition/Room.h"
#include "base/errors/Errors.h"
#include "kit/dialogs/toasts/LayerNotificationDialog.h"

void AddDialogTemplates(DialogsPool& pool)
{
    pool.AddTemplate<NotificationDialog>();
    pool.AddTemplate<LayerNotificationDialog>();
    for (const Room& room : Rooms())
        for (const DialogTemplate& dialog : room.Dialogs)
            dialog.AddTo(pool);
}

void OpenDialog(DialogsManager& dialogs, std::string_view name)
{
    for (const Room& room : Rooms())
        for (const DialogTemplate& dialog : room.Dialogs)
            if (dialog.Name == name)
                return dialog.Open(dialogs);
    throw MissingKey("there is no dialog " + std::string(name));
}

std::vector<std::string> DialogNames()
{
    std::vector<std::string> names;
    for (const Room& room : Rooms())
        for (const DialogTemplate& dialog : room.Dialogs)
            names.emplace_back(dialog.Name);
    return names;
}
