#pragma once

#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "bi/BiSettings.h"
#include "bi/files/LocalFileIo.h"
#include "bi/frame/ITimeProvider.h"
#include "bi/FuncInternalLogger.h"
#include "engine/frame/AppLifeCycleController.h"
#include "engine/preferences/Preferences.h"
#include "FrameFixture.h"

#include <algorithm>

// Clocks, preferences, an empty folder, and a logger that remembers.
class BiFixture : public FrameFixture
{
protected:
    using Texts = std::vector<std::string>;

    BiFixture() { Logger.SetupException(ErrorRecorder()).SetupLog(LogRecorder()); }

    Bi::LogFunc LogRecorder()
    {
        return [this](Bi::LogTag, const std::string& message) { Logged.push_back(message); };
    }

    Bi::ExceptionFunc ErrorRecorder()
    {
        return [this](Bi::LogTag, const std::exception_ptr& error) { Errors.push_back(ExceptionLog::Describe(error)); };
    }

    int CountLogged(std::string_view beginning) const
    {
        return int(std::ranges::count_if(Logged, [&](const std::string& line) { return line.starts_with(beginning); }));
    }

    void Run(double seconds)
    {
        for (int frame = 0; frame < int(seconds * 10 + 0.5); ++frame)
            Step(0.1);
    }

    Bi::Path PathOf(const std::string& name) const { return Folder.Path() / name; }
    std::string FileText(const std::string& name) const { return ReadWholeFile(PathOf(name)).value_or("(missing)"); }

    void PutFile(const std::string& name, std::string_view text) const
    {
        std::filesystem::create_directories(PathOf(name).parent_path());
        WriteWholeFile(PathOf(name), text);
    }

    // From now on these file operations fail, and no others.
    void FailSteps(Texts steps)
    {
        Io.StepGate = [steps](std::string_view step, const Bi::Path&) { return std::ranges::count(steps, step) == 0; };
    }

    Bi::BiApplication Application(std::string host) const
    {
        return {
            R"({"AppId":"game","PackageVersion":"1.2.3","Config":{"EventList":["first_launch","new_session",
                "end_session","crash_info","word_selected","currency_income","iap_purchase_completed","test"]}})",
            std::move(host), "5.25", PathOf("BI")};
    }

    // In memory where the machine allows it: some tests replace a hundred thousand files.
    TemporaryFolder Folder{std::filesystem::exists("/dev/shm") ? "/dev/shm" : std::filesystem::temp_directory_path()};
    Bi::EngineTimeProvider Clock{Time};
    Bi::LocalFileIo Io{Clock, nullptr};
    Preferences Saved;
    AppLifeCycleController LifeCycle;
    Texts Logged;
    Texts Errors;
    Bi::FuncInternalLogger Logger;
};
