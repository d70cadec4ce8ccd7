#include "engine/preferences/PreferencesWriter.h"

#include "base/log/ExceptionLog.h"

#include <utility>

PreferencesWriter::PreferencesWriter(PreferencesFile file, Survives survives)
    : _file(std::move(file)),
      _thread(survives == Survives::PowerCut ? 1 : 0)
{
}

void PreferencesWriter::Write(PreferenceValues values)
{
    {
        const std::lock_guard lock(_nextMutex);
        // A job that will write the newest values is already on its way.
        if (std::exchange(_next, std::move(values)))
            return;
    }
    if (_thread.HasThreads())
        _thread.Run([this] { WritePending(); });
    else
        WritePending();
}

std::optional<PreferenceValues> PreferencesWriter::TakeNext()
{
    const std::lock_guard lock(_nextMutex);
    return std::exchange(_next, std::nullopt);
}

void PreferencesWriter::WritePending()
{
    const std::lock_guard lock(_fileMutex);
    const std::optional<PreferenceValues> values = TakeNext();
    if (!values)
        return;
    try
    {
        _file.Save(*values);
        _isFailing = false;
    }
    catch (const std::exception& error)
    {
        // Once, not in every frame until the disk has room again.
        if (!_isFailing.exchange(true))
            ExceptionLog::Write("preferences", error.what());
    }
}
