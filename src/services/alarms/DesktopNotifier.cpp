#include "services/alarms/DesktopNotifier.h"

#include "base/dates/TimeZone.h"
#include "base/text/Split.h"

#include <chrono>
#include <utility>

namespace
{
constexpr SessionBus::Peer NotificationService{
    "org.freedesktop.Notifications", "/org/freedesktop/Notifications", "org.freedesktop.Notifications"};
constexpr const char* NameOnNotifications = "Tessarine Cove";

int64_t SystemLocalTicks()
{
    using namespace std::chrono;
    const int64_t sinceEpoch = duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
    return (DateTime::UnixEpoch() + TimeSpan{sinceEpoch * TimeSpan::TicksPerMillisecond})
        .ToLocal(DeviceTimeZone())
        .Ticks();
}

std::string EscapeMarkup(const std::string& text)
{
    return Replace(Replace(Replace(text, "&", "&amp;"), "<", "&lt;"), ">", "&gt;");
}
}

DesktopNotifier::DesktopNotifier(SessionBus& bus, const AlarmStore& store, std::filesystem::path resources)
    : _bus(bus),
      _store(store),
      _icon(resources / "pictures/icon.png")
{
    _bus.Listen(NotificationService, OnSignal, this);
}

bool DesktopNotifier::HasService()
{
    return _bus.Call(NotificationService, "GetCapabilities") != nullptr;
}

void DesktopNotifier::Update(bool showsDue)
{
    const int64_t now = SystemLocalTicks();
    AlarmBook book = _store.Read();
    std::optional<Alarm> next;
    if (showsDue && !book.Pending.empty() && book.Pending.front().Due <= now)
        book = _store.Change(
            [&](AlarmBook& changed)
            {
                const std::optional<Alarm> before = changed.Shown;
                changed.ShowDue(now);
                if (changed.Shown != before)
                    next = changed.Shown;
            });
    if (book.Shown != _showing)
        Withdraw();
    if (next)
        Show(*next);
}

void DesktopNotifier::Show(const Alarm& alarm)
{
    // 0 keeps the notification until the player has seen it, because most appear while they are away.
    const int32_t timeout = 0;
    const SessionBus::Answer answer = _bus.Call(
        NotificationService, "Notify", "susssasa{sv}i", NameOnNotifications, uint32_t(0), _icon.c_str(),
        alarm.Title.c_str(), EscapeMarkup(alarm.Message).c_str(), 2, "default", NameOnNotifications, 1, "desktop-entry",
        "s", "tessarine", timeout);
    if (!answer || sd_bus_message_read(answer.get(), "u", &_number) <= 0)
        return;
    _service = sd_bus_message_get_sender(answer.get());
    _showing = alarm;
    _isClicked = _isClosed = false;
}

void DesktopNotifier::Withdraw()
{
    if (std::exchange(_showing, std::nullopt) && !_isClosed)
        _bus.Call(NotificationService, "CloseNotification", "u", _number);
}

int DesktopNotifier::OnSignal(sd_bus_message* signal, void* self, sd_bus_error*)
{
    auto& notifier = *static_cast<DesktopNotifier*>(self);
    const char* sender = sd_bus_message_get_sender(signal);
    uint32_t number = 0;
    if (!sender || sender != notifier._service || sd_bus_message_read(signal, "u", &number) <= 0 ||
        number != notifier._number)
        return 0;
    notifier._isClicked |= sd_bus_message_is_signal(signal, nullptr, "ActionInvoked") > 0;
    notifier._isClosed |= sd_bus_message_is_signal(signal, nullptr, "NotificationClosed") > 0;
    return 0;
}

bool DesktopNotifier::WaitForClick(int milliseconds)
{
    _bus.Wait(milliseconds);
    if (!_showing || !(_isClicked || _isClosed))
        return false;
    const Alarm alarm = *_showing;
    Withdraw();
    bool isRecorded = false;
    _store.Change(
        [&](AlarmBook& book)
        {
            if (_isClicked)
                isRecorded = book.Click(alarm.Id);
            else if (book.Shown == alarm)
                book.Shown.reset();
        });
    return isRecorded;
}
