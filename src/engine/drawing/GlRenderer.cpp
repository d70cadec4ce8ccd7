#include "engine/drawing/GlRenderer.h"

#include <algorithm>
#include <GLES2/gl2.h>
#include <string>
#include <utility>

namespace
{
constexpr const char* CornerShader = R"(
    attribute vec2 place; attribute vec4 color; attribute vec2 texCoord;
    varying vec4 tint; varying vec2 texel;
    void main() { tint = color; texel = texCoord; gl_Position = vec4(place, 0., 1.); })";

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
constexpr const char* CornerFields[] = {"place", "color", "texCoord"};

void AttachShader(GLuint program, GLenum kind, const std::string& text)
{
    const GLuint shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);
}

// Recognises drivers that draw with the processor by their names. A virtual card reports the driver behind it.
bool IsProcessor(const char* renderer)
{
    return renderer && (SDL_strcasestr(renderer, "llvmpipe") || SDL_strcasestr(renderer, "softpipe"));
}

bool IsUntinted(const SDL_Vertex& vertex)
{
    return (vertex.color.r & vertex.color.g & vertex.color.b & vertex.color.a) == 255;
}
}

GlRenderer::CardTexture::CardTexture(GlRenderer& renderer, int width, int height, const void* pixels)
    : Texture(width, height),
      Renderer(renderer)
{
    renderer.Flush();
    glGenTextures(1, &Name);
    glBindTexture(GL_TEXTURE_2D, Name);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
}

GlRenderer::CardTexture::~CardTexture()
{
    Renderer.Flush();
    glDeleteTextures(1, &Name);
}

void GlRenderer::CardTexture::Update(const SDL_Rect& area, const void* pixels)
{
    Renderer.Flush();
    glBindTexture(GL_TEXTURE_2D, Name);
    glTexSubImage2D(GL_TEXTURE_2D, 0, area.x, area.y, area.w, area.h, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
}

std::unique_ptr<GlRenderer> GlRenderer::TryCreate(SDL_Window& window, bool needsCard)
{
    const SDL_GLContext context = SDL_GL_CreateContext(&window);
    if (!context)
        return nullptr;
    if (!needsCard || !IsProcessor(reinterpret_cast<const char*>(glGetString(GL_RENDERER))))
        return std::make_unique<GlRenderer>(window, context);
    SDL_GL_DeleteContext(context);
    return nullptr;
}

GlRenderer::GlRenderer(SDL_Window& window, SDL_GLContext context) : _window(window), _context(context)
{
    // Presenting a picture must not wait for the display, because the game loop does its own timing.
    SDL_GL_SetSwapInterval(0);
}

GlRenderer::~GlRenderer()
{
    SDL_GL_DeleteContext(_context);
}

std::unique_ptr<Texture> GlRenderer::MakeTexture(int width, int height, PixelValues pixels)
{
    return std::make_unique<CardTexture>(*this, width, height, pixels.empty() ? nullptr : pixels.data());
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
    auto* const card = static_cast<CardTexture*>(target);
    if (card == _target)
        return;
    if (!_frameBuffer)
        glGenFramebuffers(1, &_frameBuffer);
    // Also done when drawing returns to the window, because the frame buffer would keep the memory of its last texture.
    glBindFramebuffer(GL_FRAMEBUFFER, _frameBuffer);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, card ? card->Name : 0, 0);
    if (!card)
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
    _target = card;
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
    const Brush brush{static_cast<CardTexture*>(texture), kind, replaces};
    if (brush != _brush)
        Flush();
    _brush = brush;
    for (const int index : indices)
        _triangles.push_back(vertices[size_t(index)]);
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
    if (_brush.Picture)
        glBindTexture(GL_TEXTURE_2D, _brush.Picture->Name);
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
}

void GlRenderer::HandleDeviceLoss()
{
    SetTarget(nullptr);
    for (unsigned& program : _programs)
        glDeleteProgram(std::exchange(program, 0));
    glDeleteFramebuffers(1, &_frameBuffer);
    _frameBuffer = 0;
}
