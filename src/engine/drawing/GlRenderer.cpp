#include "engine/drawing/GlRenderer.h"

#include "engine/drawing/Boxes.h"

#include <algorithm>
#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>
#include <string>
#include <utility>

namespace
{
constexpr const char* CornerShader = R"(
    attribute vec2 place; attribute vec4 color; attribute vec2 spot;
    varying vec4 tint; varying vec2 texel;
    void main() { tint = color; texel = spot; gl_Position = vec4(place, 0., 1.); })";

// Half precision would be slower where the processor draws.
constexpr const char* PixelShaderHead = R"(
    #ifdef GL_FRAGMENT_PRECISION_HIGH
    precision highp float; precision highp sampler2D;
    #else
    precision mediump float;
    #endif
    uniform sampler2D picture; varying vec4 tint; varying vec2 texel;
    void main() { gl_FragColor = )";
constexpr const char* PixelColors[] = {"tint", "texture2D(picture, texel)", "texture2D(picture, texel) * tint"};
constexpr const char* CornerFields[] = {"place", "color", "spot"};

void AttachShader(GLuint program, GLenum kind, const std::string& text)
{
    const GLuint shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);
}

// Mesa's driver for the processor has a short way for upright rectangles, but only with blue as the first byte.
GLenum TextureFormat(const GlRenderer& renderer)
{
    return renderer.IsProcessor() ? GL_BGRA_EXT : GL_RGBA;
}

bool IsUntinted(const SDL_Vertex& vertex)
{
    return (vertex.color.r & vertex.color.g & vertex.color.b & vertex.color.a) == 255;
}
}

Texture::Texture(GlRenderer& renderer, int width, int height) : Width(width), Height(height), _renderer(renderer)
{
    renderer.Flush();
    const GLenum format = TextureFormat(renderer);
    glGenTextures(1, &_name);
    glBindTexture(GL_TEXTURE_2D, _name);
    glTexImage2D(GL_TEXTURE_2D, 0, GLint(format), width, height, 0, format, GL_UNSIGNED_BYTE, nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
}

Texture::~Texture()
{
    if (_renderer._target == this)
        _renderer.SetTarget(nullptr);
    _renderer.Flush();
    glDeleteTextures(1, &_name);
}

void Texture::Update(const SDL_Rect& area, const void* pixels)
{
    _renderer.Flush();
    glBindTexture(GL_TEXTURE_2D, _name);
    const GLenum format = TextureFormat(_renderer);
    if (format == GL_RGBA)
        return glTexSubImage2D(GL_TEXTURE_2D, 0, area.x, area.y, area.w, area.h, format, GL_UNSIGNED_BYTE, pixels);

    // In strips, so that a large picture is not held twice.
    constexpr int stripRows = 32;
    std::vector<uint32_t> strip(size_t(area.w) * stripRows);
    for (int y = 0; y < area.h; y += stripRows)
    {
        const int rows = std::min(stripRows, area.h - y);
        const uint32_t* const first = static_cast<const uint32_t*>(pixels) + size_t(y) * size_t(area.w);
        std::transform(
            first, first + rows * area.w, strip.begin(),
            [](uint32_t pixel) { return (pixel & 0xFF00FF00) | (pixel >> 16 & 255) | (pixel & 255) << 16; });
        glTexSubImage2D(GL_TEXTURE_2D, 0, area.x, area.y + y, area.w, rows, format, GL_UNSIGNED_BYTE, strip.data());
    }
}

std::unique_ptr<GlRenderer> GlRenderer::TryCreate(SDL_Window& window)
{
    const SDL_GLContext context = SDL_GL_CreateContext(&window);
    return context ? std::make_unique<GlRenderer>(window, context) : nullptr;
}

GlRenderer::GlRenderer(SDL_Window& window, SDL_GLContext context) : _window(window), _context(context)
{
    const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    _isProcessor = name && std::string_view(name).find("llvmpipe") != std::string_view::npos;
    // The game's loop keeps its own time.
    SDL_GL_SetSwapInterval(0);
}

GlRenderer::~GlRenderer()
{
    SDL_GL_DeleteContext(_context);
}

SDL_Rect GlRenderer::WindowArea() const
{
    SDL_Rect area{};
    SDL_GL_GetDrawableSize(&_window, &area.w, &area.h);
    return area;
}

SDL_Rect GlRenderer::TargetArea() const
{
    return _target ? SDL_Rect{0, 0, _target->Width, _target->Height} : WindowArea();
}

void GlRenderer::SetTarget(Texture* target)
{
    Flush();
    _clip.reset();
    if (target == _target)
        return;
    _tiles.Clear();
    // Pictures that wait in the driver side by side would keep deleted textures alive long after they are done.
    if (_isProcessor)
        glFinish();
    if (!_frameBuffer)
        glGenFramebuffers(1, &_frameBuffer);
    // Also when it goes back to the window: a frame buffer would keep the memory of its last texture.
    glBindFramebuffer(GL_FRAMEBUFFER, _frameBuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target ? target->_name : 0, 0);
    if (!target)
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
    _target = target;
}

void GlRenderer::SetClip(const SDL_Rect& clip)
{
    if (_clip && SDL_RectEquals(&*_clip, &clip))
        return;
    Flush();
    _clip = clip;
}

// OpenGL counts the window's rows from below; a texture holds its top row first.
void GlRenderer::ApplyArea() const
{
    const SDL_Rect all = TargetArea();
    const SDL_Rect clip = _clip.value_or(all);
    glViewport(0, 0, all.w, all.h);
    glEnable(GL_SCISSOR_TEST);
    glScissor(clip.x, _target ? clip.y : all.h - clip.y - clip.h, std::max(0, clip.w), std::max(0, clip.h));
}

void GlRenderer::Clear(SDL_Color color)
{
    Flush();
    ApplyArea();
    glClearColor(color.r / 255.f, color.g / 255.f, color.b / 255.f, color.a / 255.f);
    glClear(GL_COLOR_BUFFER_BIT);
}

void GlRenderer::Draw(
    Texture* texture, std::span<const SDL_Vertex> vertices, std::span<const int> indices, bool replaces)
{
    const Shader kind = !texture                                    ? Shader::Color
                        : std::ranges::all_of(vertices, IsUntinted) ? Shader::Picture
                                                                    : Shader::TintedPicture;
    const SDL_Rect all = TargetArea();
    const SDL_Rect clip = _clip.value_or(all);
    for (size_t next = 0; next < indices.size();)
    {
        const std::span<const int> six = indices.subspan(next).first(std::min<size_t>(6, indices.size() - next));
        const auto corner = [&](size_t i) { return vertices[size_t(six[i])]; };
        const bool isQuad = six.size() == 6 && six[3] == six[1] && six[5] == six[2];
        const Quad corners{corner(0), corner(1), corner(2), corner(isQuad ? 4 : 2)};
        const auto own = std::span(QuadIndices).first(isQuad ? 6 : 3);
        next += own.size();
        const SDL_Rect area = Common(Around(corners), clip);
        if (SDL_RectEmpty(&area))
            continue;
        const bool isBox = IsBox(corners);
        if (_isProcessor)
            KeepBoxesFast(_target ? area : SDL_Rect{area.x, all.h - area.y - area.h, area.w, area.h}, isBox);
        // The driver would cut a box that reaches far outside into triangles.
        Gather({texture, kind, replaces, isBox}, isBox ? CutBox(corners, all) : corners, own);
    }
}

void GlRenderer::Gather(const Brush& brush, std::span<const SDL_Vertex> corners, std::span<const int> indices)
{
    // The driver would cut a longer list in the middle of a box.
    constexpr size_t mostCorners = 1020;
    if (brush != _brush || _triangles.size() + indices.size() > mostCorners)
    {
        Flush();
        _brush = brush;
    }
    for (const int index : indices)
        _triangles.push_back(corners[size_t(index)]);
}

void GlRenderer::KeepBoxesFast(const SDL_Rect& area, bool isBox)
{
    // They take as long as it takes the driver to begin.
    constexpr int64_t mostSlowPixels = 30'000;
    _tiles.Add(area, isBox);
    if (_tiles.SlowPixels() <= mostSlowPixels)
        return;
    Flush();
    // Waits for the same reason as SetTarget.
    glFinish();
    _tiles.Clear();
    _tiles.Add(area, isBox);
}

void GlRenderer::Flush()
{
    if (SDL_GL_GetCurrentContext() != _context)
        SDL_GL_MakeCurrent(&_window, _context);
    if (_triangles.empty())
        return;
    ApplyArea();
    glUseProgram(ProgramOf(_brush.Kind));
    (_brush.Replaces ? glDisable : glEnable)(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    if (const Texture* texture = _brush.Picture)
    {
        glBindTexture(GL_TEXTURE_2D, texture->_name);
        for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
            glTexParameteri(GL_TEXTURE_2D, filter, texture->IsSmooth ? GL_LINEAR : GL_NEAREST);
    }
    const SDL_Rect all = TargetArea();
    for (SDL_Vertex& vertex : _triangles)
    {
        const float down = vertex.position.y * 2 / float(all.h) - 1;
        vertex.position = {vertex.position.x * 2 / float(all.w) - 1, _target ? down : -down};
    }
    const SDL_Vertex& first = _triangles.front();
    glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof first, &first.position);
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof first, &first.color);
    glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, sizeof first, &first.tex_coord);
    glDrawArrays(GL_TRIANGLES, 0, GLsizei(_triangles.size()));
    _triangles.clear();
}

unsigned GlRenderer::ProgramOf(Shader kind)
{
    unsigned& program = _programs[size_t(kind)];
    if (program)
        return program;
    program = glCreateProgram();
    AttachShader(program, GL_VERTEX_SHADER, CornerShader);
    AttachShader(program, GL_FRAGMENT_SHADER, PixelShaderHead + std::string(PixelColors[size_t(kind)]) + "; }");
    for (GLuint i = 0; i < std::size(CornerFields); ++i)
    {
        glBindAttribLocation(program, i, CornerFields[i]);
        glEnableVertexAttribArray(i);
    }
    glLinkProgram(program);
    return program;
}

std::vector<uint32_t> GlRenderer::ReadPixels(const SDL_Rect& area)
{
    SetTarget(nullptr);
    std::vector<uint32_t> pixels(size_t(area.w) * size_t(area.h));
    glReadPixels(area.x, WindowArea().h - area.y - area.h, area.w, area.h, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    const auto row = [&](int y) { return pixels.begin() + y * area.w; };
    for (int y = 0; y < area.h / 2; ++y)
        std::swap_ranges(row(y), row(y + 1), row(area.h - 1 - y));
    return pixels;
}

void GlRenderer::Present()
{
    SetTarget(nullptr);
    SDL_GL_SwapWindow(&_window);
    _tiles.Clear();
}

void GlRenderer::ForgetShaders()
{
    SetTarget(nullptr);
    for (unsigned& program : _programs)
        glDeleteProgram(std::exchange(program, 0));
    glDeleteFramebuffers(1, &_frameBuffer);
    _frameBuffer = 0;
}
