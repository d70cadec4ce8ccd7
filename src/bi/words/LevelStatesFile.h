#pragma once

#include "bi/files/TextFileStorage.h"
#include "bi/formats/Serializer.h"
#include "bi/storage/states/IStorageStates.h"

namespace Bi
{
// What a tracker knows about all levels that were started, as one line in one file. A damaged file is logged, counts as
// empty and is replaced by the next save.
template <class State>
class LevelStatesFile : public IStorageStates<State>
{
public:
    LevelStatesFile(LocalFileIo& io, IInternalLogger& logger, const Path& folder, const std::string& fileName)
        : _file(io, folder / fileName, folder / (fileName + ".temp"), folder / (fileName + ".backup"), logger),
          _logger(logger)
    {
        _file.TryCreateFiles();
        _logger.Try([&] { TryLoadState(); });
    }

    StateKeys KeysOfStates() override { return _levels.StatesByLevels.Keys(); }
    bool Has(const std::string& key) override { return _levels.StatesByLevels.Contains(key); }

    State GetState(const std::string& key, const State& defaultState) override
    {
        const State* state = _levels.StatesByLevels.Find(key);
        return state ? *state : defaultState;
    }

    void SetState(const std::string& key, const State& state) override
    {
        _levels.StatesByLevels.Set(key, state);
        SaveChanges();
    }

    void DeleteState(const std::string& key) override
    {
        if (_levels.StatesByLevels.Remove(key))
            SaveChanges();
    }

private:
    struct Levels
    {
        OrderedMap<std::string, State> StatesByLevels;

        void Fields(Archive& a) { a("states_by_levels", StatesByLevels); }
    };

    void TryLoadState()
    {
        if (const Lines lines = _file.StreamReadAllLines(); !lines.empty())
            _levels = Serializer::Deserialize(lines.front(), Levels());
    }

    void SaveChanges()
    {
        _logger.Try([&] { _file.StreamReplaceAllLines(Serializer::Serialize(_levels)); });
    }

    TextFileStorage _file;
    IInternalLogger& _logger;
    Levels _levels;
};
}
