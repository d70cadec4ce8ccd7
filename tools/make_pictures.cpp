// Turns the drawings of content/art into files of pixels and writes the index that the game reads at its start.
//
//     make_pictures content/art build/…/resources
//
// resources/pictures.txt has one line a picture, sorted by name, fields separated by one blank:
//
//     panels/card 128 144 40 40 40 60 0 0 0 16 1
//     icons/coin 96 96 0 0 0 0 0 0 0 0 0.5 1 2
//
//     name                      folder and file name of the drawing
//     width height              size of the whole picture in canvas units
//     left top right bottom     insets of a stretched panel, from the picture's edges; all 0: never cut
//     left top right bottom     room for the shadow: the box that counts in a layout is smaller by this
//     scale …                   the sizes there are, ascending, in pixels for each canvas unit
//
// The file of a size is resources/pictures/NAME@SCALE.pixels, with the scale as it is written in the index. Take the
// smallest scale that is at least 0.8 times the wanted one, else the last. The pixels cover the picture exactly.
// PixelsFile.h describes the form. For the desktop there is also resources/pictures/icon.png.
//
// What is drawn is kept in the user's cache folder under a hash of the drawing, so another worktree or a clean build
// only packs it.

#include "engine/drawing/pictures/PixelsFile.h"

#include <algorithm>
#include <atomic>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <png.h>
#include <set>
#include <spawn.h>
#include <sstream>
#include <stdexcept>
#include <string>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>
#include <vector>
#include <zstd.h>

namespace fs = std::filesystem;

namespace
{
// A line of insets.txt: what holds for all pictures whose name fits.
struct Panel
{
    std::string Name;
    int Insets[4] = {};
    int Room[4] = {};
};

// One size of a drawing.
struct Job
{
    fs::path Drawing;
    fs::path Cached;
    fs::path Target;
    int Width;
    int Height;
};

std::string ReadFile(const fs::path& path)
{
    std::ifstream file(path, std::ios::binary);
    if (!file)
        throw std::runtime_error("cannot read " + path.string());
    return {std::istreambuf_iterator<char>(file), {}};
}

// A name fits a pattern in which each star stands for any text.
bool Fits(const char* name, const char* pattern)
{
    if (*pattern == '*')
        return Fits(name, pattern + 1) || (*name && Fits(name + 1, pattern));
    return *name == *pattern && (!*name || Fits(name + 1, pattern + 1));
}

std::vector<Panel> ReadPanels(const fs::path& path)
{
    std::vector<Panel> panels;
    std::istringstream lines(ReadFile(path));
    for (std::string line; std::getline(lines, line);)
    {
        if (line.empty() || line[0] == '#')
            continue;
        std::istringstream fields(line);
        Panel panel;
        fields >> panel.Name;
        for (int& value : panel.Insets)
            fields >> value;
        for (int& value : panel.Room)
            fields >> value;
        if (!fields)
            throw std::runtime_error(path.string() + ": expected a name and eight numbers, not " + line);
        panels.push_back(panel);
    }
    return panels;
}

// Reads width or height of the drawing from its first tag.
int ReadSize(const std::string& svg, const std::string& attribute, const fs::path& path)
{
    const auto tag = svg.find("<svg");
    const auto at = svg.find(" " + attribute + "=\"", tag);
    if (tag == std::string::npos || at == std::string::npos || at > svg.find('>', tag))
        throw std::runtime_error(path.string() + ": the drawing needs a " + attribute + " in its first tag");
    return std::atoi(svg.c_str() + at + attribute.size() + 3);
}

// The scales in which a picture is stored. Small pictures are shown in many sizes, large ones and panels in only one.
std::vector<std::string> Scales(const std::string& name, int width, int height, bool stretched)
{
    if (stretched || std::max(width, height) > 240)
        return {"1"};
    // Prizes fill half of the screen.
    for (const char* prize : {"items/chest-", "items/gift-", "items/league-", "items/coins-4", "icons/trophy"})
        if (name.starts_with(prize))
            return {"0.5", "1", "2", "4"};
    return {"0.5", "1", "2"};
}

std::string Hash(const std::string& text)
{
    std::uint64_t hash = 14695981039346656037u;
    for (const unsigned char c : text)
        hash = (hash ^ c) * 1099511628211u;
    char result[17];
    std::snprintf(result, sizeof result, "%016llx", static_cast<unsigned long long>(hash));
    return result;
}

// The folder that all worktrees of a user share.
fs::path CacheFolder(const fs::path& target)
{
    if (const char* cache = std::getenv("XDG_CACHE_HOME"); cache && *cache)
        return fs::path(cache) / "tessarine/pictures";
    if (const char* home = std::getenv("HOME"); home && *home)
        return fs::path(home) / ".cache/tessarine/pictures";
    return target / ".cache";
}

bool Draw(const Job& job, const fs::path& output)
{
    const std::string width = std::to_string(job.Width);
    const std::string height = std::to_string(job.Height);
    std::string program = "rsvg-convert";
    std::string drawing = job.Drawing.string();
    std::string file = output.string();
    const char* arguments[] = {program.c_str(), "-w",   width.c_str(), "-h", height.c_str(), "-o", file.c_str(),
                               drawing.c_str(), nullptr};
    pid_t process;
    int status = 0;
    return posix_spawnp(&process, program.c_str(), nullptr, nullptr, const_cast<char**>(arguments), environ) == 0 &&
           waitpid(process, &status, 0) == process && status == 0;
}

bool Pack(const Job& job)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&image, job.Cached.c_str()))
        return false;
    image.format = PNG_FORMAT_RGBA;
    std::vector<uint32_t> pixels(size_t(image.width) * image.height);
    if (!png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr))
        return false;
    const PixelsFileHeader head{uint16_t(image.width), uint16_t(image.height), MultiplyAlpha(pixels)};

    const size_t bytes = pixels.size() * sizeof(uint32_t);
    std::string packed(ZSTD_compressBound(bytes), '\0');
    const size_t size = ZSTD_compress(packed.data(), packed.size(), pixels.data(), bytes, ZSTD_CLEVEL_DEFAULT);
    if (ZSTD_isError(size))
        return false;
    std::ofstream file(job.Target, std::ios::binary);
    file.write(reinterpret_cast<const char*>(&head), sizeof head).write(packed.data(), std::streamsize(size));
    return file.flush().good();
}

// Draws the picture unless the cache has it, and packs it.
bool Make(const Job& job)
{
    std::error_code error;
    if (!fs::exists(job.Cached))
    {
        // Each thread writes its own file, because identical drawings share one place in the cache.
        const fs::path fresh = job.Cached.string() + "." + std::to_string(gettid());
        if (!Draw(job, fresh))
        {
            fs::remove(fresh, error);
            return false;
        }
        fs::rename(fresh, job.Cached);
    }
    return Pack(job);
}

// Runs all jobs with one thread per core. Returns the drawings that failed.
std::set<fs::path> MakeAll(const std::vector<Job>& jobs)
{
    std::atomic<std::size_t> next = 0;
    std::vector<char> failed(jobs.size());
    std::vector<std::thread> threads;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); i++)
    {
        threads.emplace_back(
            [&]
            {
                for (std::size_t job; (job = next++) < jobs.size();)
                    failed[job] = !Make(jobs[job]);
            });
    }
    std::set<fs::path> result;
    for (auto& thread : threads)
        thread.join();
    for (std::size_t i = 0; i < jobs.size(); i++)
        if (failed[i])
            result.insert(jobs[i].Drawing);
    return result;
}

// Removes what earlier drawings left, so that the game never finds a picture that has gone.
void RemoveOthers(const fs::path& folder, const std::vector<Job>& jobs)
{
    std::set<fs::path> wanted;
    for (const Job& job : jobs)
        wanted.insert(job.Target);
    std::vector<fs::path> old;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file() && !wanted.contains(entry.path()))
            old.push_back(entry.path());
    for (const fs::path& path : old)
        fs::remove(path);
}

Panel FindPanel(const std::vector<Panel>& panels, const std::string& name)
{
    for (const Panel& panel : panels)
        if (Fits(name.c_str(), panel.Name.c_str()))
            return panel;
    return {};
}

// Adds the jobs for one drawing and returns its line of the index.
std::string Plan(
    const fs::path& drawing, const std::string& name, const Panel& panel, const fs::path& pictures,
    const fs::path& cache, std::vector<Job>& jobs)
{
    const std::string svg = ReadFile(drawing);
    const std::string hash = Hash(svg);
    const int width = ReadSize(svg, "width", drawing);
    const int height = ReadSize(svg, "height", drawing);
    const bool isStretched = std::any_of(std::begin(panel.Insets), std::end(panel.Insets), [](int i) { return i; });

    std::ostringstream line;
    line << name << ' ' << width << ' ' << height;
    for (const int value : panel.Insets)
        line << ' ' << value;
    for (const int value : panel.Room)
        line << ' ' << value;
    for (const std::string& scale : Scales(name, width, height, isStretched))
    {
        line << ' ' << scale;
        const double factor = std::atof(scale.c_str());
        const int pixelWidth = static_cast<int>(std::ceil(width * factor));
        const int pixelHeight = static_cast<int>(std::ceil(height * factor));
        const std::string size = std::to_string(pixelWidth) + "x" + std::to_string(pixelHeight);
        jobs.push_back(
            {drawing, cache / (hash + "-" + size + ".png"), pictures / (name + "@" + scale + ".pixels"), pixelWidth,
             pixelHeight});
    }
    return line.str();
}

int Run(const fs::path& art, const fs::path& resources)
{
    const auto panels = ReadPanels(art / "insets.txt");
    const fs::path pictures = resources / "pictures";
    const fs::path cache = CacheFolder(resources);
    fs::create_directories(cache);

    std::vector<Job> jobs;
    std::set<std::string> lines;
    for (const auto& entry : fs::recursive_directory_iterator(art))
        if (entry.path().extension() == ".svg")
        {
            const std::string name = fs::relative(entry.path(), art).replace_extension().generic_string();
            fs::create_directories((pictures / name).parent_path());
            lines.insert(Plan(entry.path(), name, FindPanel(panels, name), pictures, cache, jobs));
        }

    for (const fs::path& drawing : MakeAll(jobs))
    {
        std::cerr << drawing.string() << ": this file could not be drawn\n";
        return 1;
    }
    RemoveOthers(pictures, jobs);
    for (const Job& job : jobs)
        if (job.Target == pictures / "icons/cove@2.pixels")
            fs::copy_file(job.Cached, pictures / "icon.png");
    std::ofstream index(resources / "pictures.txt", std::ios::binary);
    for (const std::string& line : lines)
        index << line << '\n';
    index.close();
    return index ? 0 : 1;
}
}

int main(int count, char** arguments)
{
    try
    {
        if (count == 3)
            return Run(arguments[1], arguments[2]);
        std::cerr << "usage: make_pictures ART_FOLDER RESOURCES_FOLDER\n";
    }
    catch (const std::exception& error)
    {
        std::cerr << error.what() << '\n';
    }
    return 1;
}
