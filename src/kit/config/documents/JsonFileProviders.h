#pragma once

#include "base/tasks/Task.h"
#include "engine/resources/Files.h"
#include "engine/resources/TextResources.h"

// A place where documents are stored. One that cannot be read gives an empty text, and the log says why.
class IJsonFileProvider : public Object
{
public:
    virtual bool IsExists(const std::string& path) const = 0;
    virtual std::string Read(const std::string& path) const = 0;
    // Reads the document in the next frame.
    Task<std::string> ReadAsync(std::string path) const;
    virtual void Write(const std::string& path, const std::string& text) const = 0;
};

// The documents that came with the game. They never change.
class AppDefaultJsonFileProvider : public IJsonFileProvider
{
public:
    explicit AppDefaultJsonFileProvider(const TextResources& resources) : _resources(resources) {}

    bool IsExists(const std::string& path) const override { return _resources.Exists(path); }
    std::string Read(const std::string& path) const override;
    void Write(const std::string&, const std::string&) const override {}

private:
    const TextResources& _resources;
};

// The player's own documents.
class PersistentDataPathJsonFileProvider : public IJsonFileProvider
{
public:
    explicit PersistentDataPathJsonFileProvider(const Files& files) : _files(files) {}

    bool IsExists(const std::string& path) const override { return _files.Exists(path); }
    std::string Read(const std::string& path) const override;
    void Write(const std::string& path, const std::string& text) const override;

private:
    const Files& _files;
};
