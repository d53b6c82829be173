"""Paint, light and camera: what makes every picture belong to one set of toys."""
import math
import zlib

import bpy
import numpy as np
from mathutils import Euler, Vector

import forms

# The film pales colours in strong light and turns orange towards yellow: paints are mixed a little darker, richer and
# redder than they shall look.
DEPTH, RICHNESS, WARMTH = 0.85, 1.12, 0.25

FINE = 2  # pictures are drawn this much larger than the game shows them, so that edges become smooth
SAMPLES = {2: 6, 1: 9}  # a large scene may be drawn at its own size, which takes a third of the time

FINISHES = {  # name: roughness, metallic, clear coat, glow
    "": (0.62, 0.0, 0.0, 0.0),
    "gloss": (0.28, 0.0, 0.6, 0.0),
    "lacquer": (0.2, 0.06, 1.0, 0.0),  # the paint of cars and boats
    "metal": (0.3, 0.75, 0.0, 0.0),
    "glow": (0.5, 0.0, 0.0, 1.0),
    "glass": (0.12, 0.15, 0.8, 0.0),
    "enamel": (0.3, 0.0, 0.7, 0.4),
    "haze": (1.0, 0.0, 0.0, 0.45),  # far away, where light and shade are much alike
    "polish": (0.13, 1.0, 0.0, 0.0),  # precious metal; wants the lights of `studio` to mirror
    "satin": (0.38, 1.0, 0.0, 0.0),  # the same, brushed
    "spark": (0.08, 0.0, 1.0, 0.3),  # a cut stone's facet
}


def linear(hex_colour):
    """A colour written as on the web, in the renderer's linear numbers."""
    parts = [int(hex_colour[i:i + 2], 16) / 255 for i in (1, 3, 5)]
    parts = [c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4 for c in parts]
    grey = 0.25 * parts[0] + 0.6 * parts[1] + 0.15 * parts[2]
    red, green, blue = (max(0.0, DEPTH * (grey + (c - grey) * RICHNESS)) for c in parts)
    green -= WARMTH * max(0.0, min(red - green, green - blue))
    return [min(0.92, red), min(0.92, green), min(0.92, blue), 1.0]


def _height_paint(made, stops):
    """Colours by the height of the ground: "heights -1 #e8d28a 4 #7cc95a" blends from sand to grass."""
    nodes, links = made.node_tree.nodes, made.node_tree.links
    place, split, span, ramp = (nodes.new("ShaderNode" + kind) for kind in
                                ("NewGeometry", "SeparateXYZ", "MapRange", "ValToRGB"))
    levels = [float(level) for level in stops[::2]]
    span.inputs["From Min"].default_value, span.inputs["From Max"].default_value = levels[0], levels[-1]
    points = ramp.color_ramp.elements
    while len(points) < len(levels):
        points.new(1.0)
    for point, level, colour in zip(points, levels, stops[1::2]):
        point.position = (level - levels[0]) / (levels[-1] - levels[0])
        point.color = linear(colour)
    links.new(place.outputs["Position"], split.inputs[0])
    links.new(split.outputs["Z"], span.inputs["Value"])
    links.new(span.outputs["Result"], ramp.inputs["Fac"])
    links.new(ramp.outputs["Color"], nodes["Principled BSDF"].inputs["Base Color"])


def material_of(paint):
    """The material of a paint: a colour and perhaps a finish, as "#d03a30 gloss", or colours by height."""
    name = paint if len(paint) < 60 else f"paint {zlib.crc32(paint.encode())}"
    known = bpy.data.materials.get(name)
    if known:
        return known
    if paint.startswith("heights "):
        made = bpy.data.materials.new(name)
        made.use_nodes = True
        made.node_tree.nodes["Principled BSDF"].inputs["Roughness"].default_value = 0.7
        _height_paint(made, paint.split()[1:])
        return made
    colour, finish = [*paint.split(), ""][:2]  # a further finish, which a shape adds by itself, does not count
    rough, metal, coat, glow = FINISHES[finish]
    made = bpy.data.materials.new(paint)
    made.use_nodes = True
    shader = made.node_tree.nodes["Principled BSDF"]
    shader.inputs["Base Color"].default_value = linear(colour)
    shader.inputs["Roughness"].default_value = rough
    shader.inputs["Metallic"].default_value = metal
    shader.inputs["Clearcoat"].default_value = coat
    shader.inputs["Specular"].default_value = 0.35
    if glow:
        shader.inputs["Emission"].default_value = linear(colour)
        shader.inputs["Emission Strength"].default_value = glow
    return made


def _lamp(name, strength, colour, angle, towards):
    light = bpy.data.lights.new(name, "SUN")
    light.energy, light.color, light.angle = strength, colour, angle
    thing = bpy.data.objects.new(name, light)
    thing.rotation_euler = Vector(towards).to_track_quat("-Z", "Y").to_euler()
    bpy.context.scene.collection.objects.link(thing)


def _sky(strength):
    """A soft sky, brighter above, which gives smooth things something to mirror."""
    world = bpy.data.worlds.new("sky")
    world.use_nodes = True
    nodes, links = world.node_tree.nodes, world.node_tree.links
    place, ramp = nodes.new("ShaderNodeTexCoord"), nodes.new("ShaderNodeValToRGB")
    split, span = nodes.new("ShaderNodeSeparateXYZ"), nodes.new("ShaderNodeMapRange")
    span.inputs["From Min"].default_value = -1.0
    ramp.color_ramp.elements[0].color = (0.62, 0.6, 0.58, 1)
    ramp.color_ramp.elements[1].color = (0.98, 1.0, 1.0, 1)
    middle = ramp.color_ramp.elements.new(0.5)
    middle.color = (0.78, 0.83, 0.9, 1)
    links.new(place.outputs["Generated"], split.inputs[0])
    links.new(split.outputs["Z"], span.inputs["Value"])
    links.new(span.outputs["Result"], ramp.inputs["Fac"])
    links.new(ramp.outputs["Color"], nodes["Background"].inputs["Color"])
    nodes["Background"].inputs["Strength"].default_value = strength
    seen, mix, path = (nodes.new("ShaderNode" + kind) for kind in ("Background", "MixShader", "LightPath"))
    height, blend = nodes.new("ShaderNodeSeparateXYZ"), nodes.new("ShaderNodeValToRGB")
    blend.name = "seen"  # what the camera itself sees behind a scene, from the picture's foot to its top
    links.new(place.outputs["Window"], height.inputs[0])
    links.new(height.outputs["Y"], blend.inputs["Fac"])
    links.new(blend.outputs["Color"], seen.inputs["Color"])
    seen.inputs["Strength"].default_value = 1.8
    links.new(path.outputs["Is Camera Ray"], mix.inputs["Fac"])
    links.new(nodes["Background"].outputs[0], mix.inputs[1])
    links.new(seen.outputs[0], mix.inputs[2])
    links.new(mix.outputs[0], nodes["World Output"].inputs["Surface"])
    bpy.context.scene.world = world


def open_stage(threads, fine=FINE):
    """An empty scene with the house light: a warm sun from the upper left and a weak cool one from the other side."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    scene.render.engine = "CYCLES"
    scene.cycles.device = "CPU"
    scene.cycles.samples = SAMPLES[fine]
    scene.cycles.use_denoising = False
    scene.cycles.use_adaptive_sampling = False
    scene.cycles.max_bounces = 3
    scene.cycles.sample_clamp_indirect = 3.0
    scene.render.threads_mode, scene.render.threads = "FIXED", threads
    scene.render.film_transparent = True
    scene.render.image_settings.color_mode = "RGBA"
    scene.render.resolution_percentage = 100 * fine
    scene.view_settings.view_transform = "Filmic"
    scene.view_settings.look = "Medium High Contrast"
    scene.view_settings.exposure = 0.25
    _smooth_grain(scene)
    _lamp("sun", 3.9, (1.0, 0.93, 0.82), 0.15, (-0.25, 0.95, -1.05))
    _lamp("fill", 0.7, (0.72, 0.84, 1.0), 0.6, (-1.0, 0.25, -0.6))
    _sky(0.75)
    camera = bpy.data.objects.new("camera", bpy.data.cameras.new("camera"))
    camera.data.clip_start, camera.data.clip_end = 0.1, 2000
    scene.collection.objects.link(camera)
    scene.camera = camera


def _smooth_grain(scene):
    """Evens out the grain of few samples within surfaces of one colour and direction, so that edges stay crisp."""
    layer = scene.view_layers[0]
    layer.use_pass_normal = layer.use_pass_diffuse_color = True
    scene.use_nodes = True
    nodes, links = scene.node_tree.nodes, scene.node_tree.links
    nodes.clear()
    source, result = nodes.new("CompositorNodeRLayers"), nodes.new("CompositorNodeComposite")
    guide, blur = nodes.new("CompositorNodeMixRGB"), nodes.new("CompositorNodeBilateralblur")
    raised = nodes.new("CompositorNodeMixRGB")
    for mix in (guide, raised):
        mix.blend_type = "ADD"
        mix.inputs["Fac"].default_value = 1.0
    raised.inputs[2].default_value = (1, 1, 1, 1)  # sets the sky apart from the nothing beyond the picture's edge
    blur.iterations, blur.sigma_color, blur.sigma_space = 2, 0.12, 5.0
    links.new(source.outputs["Normal"], guide.inputs[1])
    links.new(source.outputs["DiffCol"], guide.inputs[2])
    links.new(source.outputs["Image"], blur.inputs["Image"])
    links.new(guide.outputs["Image"], raised.inputs[1])
    links.new(raised.outputs["Image"], blur.inputs["Determinator"])
    links.new(blur.outputs["Image"], result.inputs["Image"])


def _point(camera, tilt, turn, middle, distance):
    """Aims the camera at a point: `tilt` degrees above the ground, `turn` degrees round from the south."""
    camera.rotation_euler = Euler((math.radians(90 - tilt), 0, math.radians(turn)))
    back = camera.rotation_euler.to_matrix() @ Vector((0, 0, 1))
    camera.location = Vector(middle) + back * distance


def frame_sprite(size, tilt=30.0, turn=45.0, share=(0.95, 0.96), foot=0.96, lens=None):
    """Fits the model into a square picture: its width and height within `share`, its foot at the height `foot`.

    With `foot` None the model stands in the middle.
    """
    scene = bpy.context.scene
    camera = scene.camera
    points = np.concatenate(forms.model.seen)
    scene.render.resolution_x = scene.render.resolution_y = size
    _point(camera, tilt, turn, (0, 0, 0), 0)
    turned = points @ np.array(camera.rotation_euler.to_matrix(), dtype=np.float32)
    low, high = turned.min(0), turned.max(0)
    wide, tall = high[0] - low[0], high[1] - low[1]
    scale = max(wide / share[0], tall / share[1])
    middle_x = (low[0] + high[0]) / 2
    middle_y = (low[1] + high[1]) / 2 if foot is None else low[1] + (foot - 0.5) * scale
    camera.data.type = "ORTHO"
    camera.data.ortho_scale = scale
    camera.data.shift_x = camera.data.shift_y = 0
    axes = camera.rotation_euler.to_matrix()
    camera.location = axes @ Vector((middle_x, middle_y, high[2] + 20))


def frame_piece(size, tilt=20.0, turn=24.0, rim=0.01):
    """Cuts the picture to the model: its longer side measures `size`, and only a hair of `rim` stays free around."""
    frame_sprite(size, tilt, turn, (1 - 2 * rim, 1 - 2 * rim), None)
    scene = bpy.context.scene
    turned = np.concatenate(forms.model.seen) @ np.array(scene.camera.rotation_euler.to_matrix(), dtype=np.float32)
    wide, tall = (turned.max(0) - turned.min(0))[:2]
    scene.render.resolution_x = round(size * min(1.0, wide / tall + 2 * rim))
    scene.render.resolution_y = round(size * min(1.0, tall / wide + 2 * rim))


def studio():
    """Puts bright and dark bands into the sky, so that polished metal and cut stones have something to mirror."""
    nodes, links = bpy.context.scene.world.node_tree.nodes, bpy.context.scene.world.node_tree.links
    ramp = nodes["Background"].inputs["Color"].links[0].from_node
    slant = nodes.new("ShaderNodeVectorMath")
    slant.operation = "DOT_PRODUCT"
    slant.inputs[1].default_value = (-0.45, 0.1, 0.88)
    links.new(nodes["Texture Coordinate"].outputs["Generated"], slant.inputs[0])
    links.new(slant.outputs["Value"], ramp.inputs["Fac"].links[0].from_node.inputs["Value"])
    points = ramp.color_ramp.elements
    while len(points) > 2:
        points.remove(points[1])
    for place, light in ((0.0, 0.5), (0.22, 0.9), (0.34, 0.3), (0.44, 0.95), (0.54, 1.55), (0.63, 0.45), (0.76, 1.55),
                         (0.88, 0.6), (1.0, 1.3)):
        point = points.new(place) if 0 < place < 1 else points[0 if place == 0 else -1]
        point.color = (light, 0.99 * light, 0.96 * light, 1)


def frame_view(width, height, middle, across, tilt=30.0, turn=45.0):
    """A parallel view of a wide scene: `across` units from the picture's left to its right edge."""
    scene = bpy.context.scene
    scene.render.resolution_x, scene.render.resolution_y = width, height
    camera = scene.camera
    camera.data.type = "ORTHO"
    camera.data.ortho_scale = across * max(1.0, height / width)
    camera.data.shift_x = camera.data.shift_y = 0
    _point(camera, tilt, turn, middle, 300)


def frame_top(size, period):
    """Straight down on one period of a texture that repeats, with the light falling the same way everywhere."""
    scene = bpy.context.scene
    scene.render.resolution_x = scene.render.resolution_y = size
    scene.camera.data.type, scene.camera.data.ortho_scale = "ORTHO", period
    scene.camera.rotation_euler = (0, 0, 0)
    scene.camera.location = (period / 2, period / 2, 50)


def frame_shot(width, height, eye, look, lens=50.0):
    """A view with depth, for the small scenes that tell a story."""
    scene = bpy.context.scene
    scene.render.resolution_x, scene.render.resolution_y = width, height
    camera = scene.camera
    camera.data.type, camera.data.lens = "PERSP", lens
    camera.data.shift_x = camera.data.shift_y = 0
    camera.location = eye
    camera.rotation_euler = (Vector(look) - Vector(eye)).to_track_quat("-Z", "Y").to_euler()


def backdrop(colour=None, upper=None, low=0.35, high=1.0):
    """A plain sky behind the scene, or none for a sprite. It may blend into a second colour from `low` to `high`."""
    scene = bpy.context.scene
    scene.render.film_transparent = colour is None
    if colour:
        ends = scene.world.node_tree.nodes["seen"].color_ramp.elements
        ends[0].color, ends[1].color = linear(colour), linear(upper or colour)
        ends[0].position, ends[1].position = low, high


def render(path):
    """Builds the current model, renders it to `path` and clears the stage for the next one."""
    scene = bpy.context.scene
    thing = forms.model.build(material_of)
    scene.render.filepath = path
    bpy.ops.render.render(write_still=True)
    mesh = thing.data
    bpy.data.objects.remove(thing)
    bpy.data.meshes.remove(mesh)
